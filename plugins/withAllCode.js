const { withGradleProperties } = require('expo/config-plugins');

/** Builds for a store keep all native code: the push packages don't say what of theirs is found by its name. */
module.exports = (config) =>
  withGradleProperties(config, (android) => {
    const shrinks = android.modResults.find(({ key }) => key === 'android.enableMinifyInReleaseBuilds');
    if (shrinks) shrinks.value = 'false';
    return android;
  });
