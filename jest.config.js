// Packages that ship ES modules, which Jest cannot read as they are.
const esModules = [
  '(jest-)?react-native',
  '@react-native(-community)?',
  'expo(nent)?',
  '@expo(nent)?/.*',
  '@expo-google-fonts/.*',
  '@sentry/react-native',
  '@formatjs',
  'standard-navigation',
]

const ignored = { modulePathIgnorePatterns: ['<rootDir>/dist', '<rootDir>/.cache'] }

module.exports = {
  // Leaves room for the dev server and the editor; `npm test` takes the whole machine.
  maxWorkers: 2,
  // With an empty cache, a test also waits for the modules that it loads to be compiled.
  testTimeout: 30_000,
  projects: [
    {
      displayName: 'app',
      preset: 'jest-expo/android',
      transform: require('./jest.transform')('android'),
      testMatch: ['<rootDir>/(src|app|modules)/**/*.test.ts?(x)'],
      setupFiles: ['<rootDir>/jest.setup.js', 'react-native-gesture-handler/jestSetup.js'],
      resolver: '<rootDir>/jest.resolver.js',
      transformIgnorePatterns: [`/node_modules/(?!(${esModules.join('|')}))`],
      ...ignored,
    },
    {
      ...require('./jest.node.config'),
      displayName: 'backend',
      testMatch: ['<rootDir>/(local-backend|scripts)/**/*.test.ts'],
    },
  ],
}
