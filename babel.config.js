module.exports = (api) => {
  api.cache(true);
  return {
    presets: ['babel-preset-expo'],
    // Jest runs modules as CommonJS, where nothing can be imported later.
    env: { test: { plugins: ['@babel/plugin-transform-dynamic-import'] } },
  };
};
