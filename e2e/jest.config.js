module.exports = {
  ...require('../jest.node.config'),
  testMatch: ['<rootDir>/e2e/**/*.test.ts'],
  setupFilesAfterEnv: ['<rootDir>/e2e/repeatOnce.js'],
  testTimeout: 120_000,
  maxWorkers: 4,
}
