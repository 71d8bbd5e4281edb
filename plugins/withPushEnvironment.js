const { withAppDelegate } = require('expo/config-plugins');

const start = /^ *JPUSHService\.setup\([^)]*apsForProduction: (apsForProduction)\)/m;

const ofBuild = `
    #if DEBUG
    let isForStore = false
    #else
    let isForStore = true
    #endif
`;

/** While it is being written, the app is signed for Apple's test pushes, and the push service has to know. */
module.exports = function withPushEnvironment(config) {
  return withAppDelegate(config, (ios) => {
    const { contents } = ios.modResults;
    if (!start.test(contents)) throw new Error('The push service is started in another way now.');
    ios.modResults.contents = contents.replace(
      start,
      (call, fixed) => ofBuild + call.replace(`${fixed})`, 'isForStore)'),
    );
    return ios;
  });
};
