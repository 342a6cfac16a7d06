const { withAppBuildGradle } = require('expo/config-plugins')

const alwaysBundle = `
// The bundle also depends on environment variables, translations and pictures, which Gradle does not watch.
tasks.withType(com.facebook.react.tasks.BundleHermesCTask).configureEach {
    outputs.upToDateWhen { false }
}
`

/** Bundles anew for every release. Otherwise a second one from the same folder could keep the first one's servers. */
module.exports = function withFreshBundle(config) {
  return withAppBuildGradle(config, (mod) => {
    if (!mod.modResults.contents.includes(alwaysBundle)) mod.modResults.contents += alwaysBundle
    return mod
  })
}
