const { AndroidConfig, withAndroidManifest, withInfoPlist } = require('expo/config-plugins');

/** Lets the app reach servers without encryption, which phones else refuse. */
module.exports = function withHttp(config, addresses) {
  config = withAndroidManifest(config, (android) => {
    AndroidConfig.Manifest.getMainApplicationOrThrow(android.modResults).$['android:usesCleartextTraffic'] =
      'true';
    return android;
  });
  // Addresses in numbers and names in the local network need no leave on iOS.
  const leave = { NSExceptionAllowsInsecureHTTPLoads: true };
  return withInfoPlist(config, (ios) => {
    ios.modResults.NSAppTransportSecurity = {
      ...ios.modResults.NSAppTransportSecurity,
      NSExceptionDomains: Object.fromEntries(addresses.map((address) => [new URL(address).hostname, leave])),
    };
    return ios;
  });
};
