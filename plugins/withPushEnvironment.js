const { withAppBuildGradle, withAppDelegate } = require('expo/config-plugins');

const start = /^ *JPUSHService\.setup\([^)]*apsForProduction: (apsForProduction)\)/m;

const ofBuild = `
    #if DEBUG
    let isForStore = false
    #else
    let isForStore = true
    #endif
`;

const opened =
  /^ *NotificationCenter\.default\.post\(\s*name: NSNotification\.Name\("J_APNS_NOTIFICATION_OPENED_EVENT"\)/m;

/** The push that starts the app is tapped before the service's module listens: it asks this queue for it. */
const keep = '      RCTJPushEventQueue.sharedInstance()._notificationQueue?.add(userInfo)\n';

const processors = /^ *abiFilters .*\n/m;

/** Changes what the push service's own plugin (mx-jpush-expo 1.2.5) has written, wherever the pattern finds it. */
function replace(file, pattern, by) {
  const { contents } = file.modResults;
  if (!pattern.test(contents)) throw new Error(`The push service is built in another way now: ${pattern}`);
  file.modResults.contents = contents.replace(pattern, by);
}

/** Puts right how the push service starts, and what it is built for. */
module.exports = function withPushEnvironment(config) {
  config = withAppDelegate(config, (ios) => {
    // While it is being written, the app is signed for Apple's test pushes, and the service has to know.
    replace(ios, start, (call, fixed) => ofBuild + call.replace(`${fixed})`, 'isForStore)'));
    // The file may be there from the last time.
    if (!ios.modResults.contents.includes(keep)) replace(ios, opened, (call) => keep + call);
    return ios;
  });
  return withAppBuildGradle(config, (android) => {
    // A debug build makes its libraries for the connected phone alone: nothing else may ask for more.
    replace(android, processors, '');
    return android;
  });
};
