const { AndroidConfig, withAndroidStyles } = require('expo/config-plugins');

const values = [
  // From Android 15 on, the system breaks a text by its ink. What react-native (0.88.2) measures without would lose its end: it puts
  // that right for its texts, but not for fields and the editor.
  ['android:useBoundsForWidth', '35'],
  // Some phones invert the colours of an app that has no dark ones.
  ['android:forceDarkAllowed', '29'],
];

/** What Android's theme says of all views. */
module.exports = (config) =>
  withAndroidStyles(config, (android) => {
    for (const [name, targetApi] of values)
      android.modResults = AndroidConfig.Styles.assignStylesValue(android.modResults, {
        add: true,
        parent: AndroidConfig.Styles.getAppThemeGroup(),
        name,
        value: 'false',
        targetApi,
      });
    return android;
  });
