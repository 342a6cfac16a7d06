// Measurements that need React: npx jest --config bench/jest.config.js
const [app] = require('../jest.config').projects

module.exports = {
  ...app,
  displayName: 'bench',
  rootDir: `${__dirname}/..`,
  testMatch: ['<rootDir>/bench/**/*.bench.ts?(x)'],
}
