const { getDefaultConfig } = require('expo/metro-config')

const config = getDefaultConfig(__dirname)

// A module runs when something first uses it, not when the screen that mentions it loads.
const getTransformOptions = config.transformer.getTransformOptions
config.transformer.getTransformOptions = async (...args) => {
  const options = (await getTransformOptions?.(...args)) ?? {}
  return { ...options, transform: { ...options.transform, inlineRequires: true } }
}

module.exports = config
