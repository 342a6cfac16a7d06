// Measurements that need React: npx jest --config bench/jest.config.js
const [app] = require('../jest.config').projects
const { transform } = require(`${app.preset}/jest-preset`)

const source = '\\.[jt]sx?$'
const [transformer, { caller }] = transform[source]

module.exports = {
  ...app,
  displayName: 'bench',
  rootDir: `${__dirname}/..`,
  testMatch: ['<rootDir>/bench/**/*.bench.ts?(x)'],
  // What people run is compiled by React's compiler; how much a key press renders depends on it.
  transform: {
    ...transform,
    [source]: [transformer, { caller: { ...caller, supportsReactCompiler: true } }],
  },
}
