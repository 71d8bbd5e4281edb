module.exports = (api) => {
  api.cache(true);
  return {
    presets: ['babel-preset-expo'],
    plugins: ['./plugins/iconOutlines', './plugins/inlinePages'],
    // Jest can't load parts of the app on use.
    env: { test: { plugins: ['@babel/plugin-transform-dynamic-import'] } },
  };
};
