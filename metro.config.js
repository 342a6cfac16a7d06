const { dirname, join } = require('node:path')
const { getDefaultConfig } = require('expo/metro-config')

const config = getDefaultConfig(__dirname)

// Compiled modules contain the values of these variables, and Metro would take them from its cache for other values too.
const variables = Object.keys(process.env).filter((name) => name.startsWith('EXPO_PUBLIC_'))
config.cacheVersion = JSON.stringify(variables.sort().map((name) => [name, process.env[name]]))

// Inline requires: a module runs on first use, not when the screen that imports it loads.
const getTransformOptions = config.transformer.getTransformOptions
config.transformer.getTransformOptions = async (...args) => {
  const options = (await getTransformOptions?.(...args)) ?? {}
  return { ...options, transform: { ...options.transform, inlineRequires: true } }
}

// Metro bundles all that a library's index exports. Left out: zod's error texts in other languages than English, which
// would also run at every start, and Sentry's session replay.
const unusedModule = /node_modules[\\/](zod[\\/]v4[\\/]locales[\\/]index\.c?js$|@sentry-internal[\\/]replay)/

// react-native-web ignores the font scale. In a browser every import of its Text and TextInput, also a library's,
// gets our wrapper instead. Only the wrappers themselves get the originals.
const wrappers = join(__dirname, 'src/platform/scaledText')
const textModule = /react-native-web[\\/]dist[\\/]exports[\\/](Text|TextInput)[\\/]index\.js$/
const modalStack = /expo-router[\\/]build[\\/]modal[\\/]web[\\/]ModalStack\.js$/
const modalStackBuilder = join(__dirname, 'src/navigation/modalStackBuilder.web.tsx')
config.resolver.resolveRequest = (context, moduleName, platform) => {
  const resolved = context.resolveRequest(context, moduleName, platform)
  if (resolved.type !== 'sourceFile') return resolved
  if (unusedModule.test(resolved.filePath)) return { type: 'empty' }
  if (platform !== 'web') return resolved
  if (modalStack.test(context.originModulePath) && /react-navigation[\\/]native$/.test(moduleName))
    return { type: 'sourceFile', filePath: modalStackBuilder }
  const name = textModule.exec(resolved.filePath)?.[1]
  if (!name || dirname(context.originModulePath) === wrappers) return resolved
  return { type: 'sourceFile', filePath: join(wrappers, `${name}.web.tsx`) }
}

module.exports = config
