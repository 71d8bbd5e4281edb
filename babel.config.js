module.exports = (api) => {
  api.cache(true);
  return {
    presets: ['babel-preset-expo'],
    plugins: [
      './plugins/iconOutlines',
      './plugins/inlinePages',
      // Other apps open pages in engines that are years old.
      '@babel/plugin-transform-logical-assignment-operators',
    ],
    // Jest can't load parts of the app on use.
    env: { test: { plugins: ['@babel/plugin-transform-dynamic-import'] } },
  };
};
