/**
 * Runs the phone tests against one local backend, started before the run and stopped after it.
 * Both projects build on the unit tests' "app" project.
 */
const rootDir = require('node:path').join(__dirname, '..')
const compileFor = require('../jest.transform')
const unit = require('../jest.config').projects.find(({ displayName }) => displayName === 'app')

const project = (platform, files) => ({
  ...unit,
  rootDir,
  displayName: platform,
  preset: `jest-expo/${platform}`,
  transform: compileFor(platform),
  testMatch: [`<rootDir>/phone-tests/${files}.test.ts`],
  setupFilesAfterEnv: ['<rootDir>/phone-tests/nativeModules.ts'],
})

module.exports = {
  rootDir,
  projects: [project('android', '*'), project('ios', 'signIn')],
  globalSetup: '<rootDir>/phone-tests/startBackend.js',
  globalTeardown: '<rootDir>/phone-tests/stopBackend.js',
  // With an empty cache, the first launch compiles the whole app.
  testTimeout: 300_000,
  maxWorkers: 4,
}
