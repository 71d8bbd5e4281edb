const { getConfig } = require('expo/config');

// Without its key the push service can't even be built: it stays out of the native projects then.
const { pushKey } = getConfig(__dirname).exp.extra.settings;
const leftOut = { platforms: { android: null, ios: null } };

module.exports = {
  dependencies: pushKey ? {} : { 'jpush-react-native': leftOut, 'jcore-react-native': leftOut },
};
