/**
 * The push service's settings file belongs to whoever builds the app, so it is not in the project. Without it the app
 * builds and runs, but gets no push token.
 */
module.exports = function withPushSettings(config) {
  const googleServicesFile = process.env.TILLBOOK_PUSH_SETTINGS_FILE
  return googleServicesFile ? { ...config, android: { ...config.android, googleServicesFile } } : config
}
