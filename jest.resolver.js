const reactNative = require('@react-native/jest-preset/jest/resolver.js')
const worklets = require('react-native-worklets/jest/resolver.js')

// Worklets resolve to their single-threaded browser version; everything else follows React Native's preset.
module.exports = (request, options) =>
  worklets(request, {
    ...options,
    defaultResolver: (path, forwarded) =>
      reactNative(path, { ...forwarded, defaultResolver: options.defaultResolver }),
  })
