const { withAppBuildGradle } = require('expo/config-plugins')

const releaseKey = `
        if (findProperty('TILLBOOK_KEYSTORE_FILE')) {
            release {
                storeFile file(findProperty('TILLBOOK_KEYSTORE_FILE'))
                storePassword findProperty('TILLBOOK_KEYSTORE_PASSWORD')
                keyAlias findProperty('TILLBOOK_KEY_ALIAS')
                keyPassword findProperty('TILLBOOK_KEY_PASSWORD')
            }
        }`
const useReleaseKey = "signingConfig = signingConfigs.findByName('release')"

const signingConfigs = /signingConfigs \{/
const debugKeyInRelease = /(\brelease \{\s*)(?:\/\/.*\s*)*signingConfig signingConfigs\.debug/

/**
 * The template signs a release with the debug key, which everyone has. This takes the key from the builder's Gradle
 * properties, so that no password is written into the project. Without them the release is unsigned.
 */
module.exports = function withReleaseSigning(config) {
  return withAppBuildGradle(config, (mod) => {
    const gradle = mod.modResults.contents
    if (gradle.includes(useReleaseKey)) return mod
    if (!signingConfigs.test(gradle) || !debugKeyInRelease.test(gradle)) {
      throw new Error('The signing in app/build.gradle has changed: update plugins/withReleaseSigning.js.')
    }
    mod.modResults.contents = gradle
      .replace(debugKeyInRelease, `$1${useReleaseKey}`)
      .replace(signingConfigs, `$&${releaseKey}`)
    return mod
  })
}
