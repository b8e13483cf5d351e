module.exports = (api) => {
  api.cache(true);
  return {
    presets: ['babel-preset-expo'],
    // Jest runs modules as CommonJS, which needs dynamic imports to be transformed.
    env: { test: { plugins: ['@babel/plugin-transform-dynamic-import'] } },
  };
};
