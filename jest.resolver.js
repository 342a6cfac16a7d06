const reactNative = require('@react-native/jest-preset/jest/resolver.js')
const worklets = require('react-native-worklets/jest/resolver.js')

// Animations run on one thread here, as in a browser; the rest resolves as React Native's preset has it.
module.exports = (request, options) =>
  worklets(request, {
    ...options,
    defaultResolver: (path, forwarded) =>
      reactNative(path, { ...forwarded, defaultResolver: options.defaultResolver }),
  })
