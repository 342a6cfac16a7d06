/**
 * Compiles our own files as the app's build does, with the React Compiler. Tests and their tools are not part of the app,
 * and may record what they render.
 */
module.exports = (platform) => ({
  '^(?!.*(/(node_modules|testing|phone-tests)/|/testing\\.tsx$|\\.test\\.tsx?$)).*\\.[jt]sx?$': [
    'babel-jest',
    {
      caller: {
        name: 'metro',
        bundler: 'metro',
        platform,
        supportsReactCompiler: require('./app.json').expo.experiments.reactCompiler,
      },
    },
  ],
})
