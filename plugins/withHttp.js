const { AndroidConfig, withAndroidManifest, withInfoPlist } = require('expo/config-plugins');

/** Lets the app reach a server without encryption, which phones else refuse. */
module.exports = function withHttp(config, address) {
  config = withAndroidManifest(config, (android) => {
    AndroidConfig.Manifest.getMainApplicationOrThrow(android.modResults).$['android:usesCleartextTraffic'] =
      'true';
    return android;
  });
  // Addresses in numbers and names in the local network need no leave on iOS.
  return withInfoPlist(config, (ios) => {
    ios.modResults.NSAppTransportSecurity = {
      ...ios.modResults.NSAppTransportSecurity,
      NSExceptionDomains: { [new URL(address).hostname]: { NSExceptionAllowsInsecureHTTPLoads: true } },
    };
    return ios;
  });
};
