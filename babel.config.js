module.exports = (api) => {
  api.cache(true)
  return {
    presets: ['babel-preset-expo'],
    // Jest runs modules as CommonJS, where a dynamic import has to become a require.
    env: { test: { plugins: ['@babel/plugin-transform-dynamic-import'] } },
  }
}
