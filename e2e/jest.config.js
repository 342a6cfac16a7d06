// Narrows the shared node settings to the end-to-end tests, with a minute per test.
module.exports = {
  ...require('../jest.node.config'),
  testMatch: ['<rootDir>/e2e/**/*.test.ts'],
  testTimeout: 60_000,
  maxWorkers: 4,
}
