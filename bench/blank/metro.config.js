const { join } = require('node:path')
const { getDefaultConfig } = require('expo/metro-config')

const config = getDefaultConfig(__dirname)
// It has no packages of its own: the same ones as the app's, or the comparison would say nothing.
config.watchFolders = [join(__dirname, '../../node_modules')]
config.resolver.nodeModulesPaths = [join(__dirname, '../../node_modules')]

module.exports = config
