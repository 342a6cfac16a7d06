/**
 * Patches the text of the Android project's MainActivity.kt with three Kotlin pieces: imports, a
 * check at the start of onCreate, and an onNewIntent override after it. Both anchor patterns must
 * match before anything is replaced, so a changed template stops the build setup with an error. A
 * file that already holds the check is returned untouched.
 */
const { withMainActivity } = require('expo/config-plugins')

const imports = `
import android.content.Intent
import expo.modules.quickactions.ExpoQuickActionsModule
import expo.modules.quickactions.QuickActionsSingleton
`
const forgetHandledIntent = `    // A restored activity still has the intent that first started it, and would open its link once more.
    val isFromRecents = intent.flags and Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY != 0
    if (savedInstanceState != null || isFromRecents) intent = Intent(Intent.ACTION_MAIN)
`
const keepNewIntent = `

  // A new intent may arrive before JavaScript runs. It then counts as the one that launched the app.
  override fun onNewIntent(intent: Intent) {
    setIntent(intent)
    QuickActionsSingleton.launchAction = ExpoQuickActionsModule.convertShortcutIntent(intent)
    super.onNewIntent(intent)
  }`

const lastImport = /import expo\.modules\.ReactActivityDelegateWrapper\n/
/**
 * The first group ends at the opening brace, so the check lands ahead of super.onCreate; the
 * second runs through the method's closing brace, so the override follows it.
 */
const onCreate =
  /(override fun onCreate\(savedInstanceState: Bundle\?\) \{\n)([^}]*super\.onCreate\(null\)\n {2}\})/

/** On Android, a link or shortcut opens once, also when the system has ended the app in the background. */
module.exports = function withLaunchIntent(config) {
  return withMainActivity(config, (mod) => {
    const activity = mod.modResults.contents
    if (activity.includes(forgetHandledIntent)) return mod
    if (!lastImport.test(activity) || !onCreate.test(activity)) {
      throw new Error('MainActivity.kt has changed: update plugins/withLaunchIntent.js.')
    }
    mod.modResults.contents = activity
      .replace(lastImport, `$&${imports}`)
      .replace(onCreate, `$1${forgetHandledIntent}$2${keepNewIntent}`)
    return mod
  })
}
