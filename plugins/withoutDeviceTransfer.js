const { mkdir, writeFile } = require('node:fs/promises')
const { join } = require('node:path')
const { AndroidConfig, withAndroidManifest, withDangerousMod } = require('expo/config-plugins')

const domains = ['root', 'file', 'database', 'sharedpref', 'external']
const exclusions = domains.map((domain) => `    <exclude domain="${domain}" path="." />`).join('\n')
const rules = `<?xml version="1.0" encoding="utf-8"?>
<data-extraction-rules>
  <cloud-backup>
${exclusions}
  </cloud-backup>
  <device-transfer>
${exclusions}
  </device-transfer>
</data-extraction-rules>
`

/**
 * From Android 12 on, `allowBackup: false` stops only the cloud backup: a transfer to a new phone would still copy the
 * app's files, among them the previous app's cookies in plain preferences.
 */
module.exports = function withoutDeviceTransfer(config) {
  const withRules = withDangerousMod(config, [
    'android',
    async (mod) => {
      const folder = join(mod.modRequest.platformProjectRoot, 'app/src/main/res/xml')
      await mkdir(folder, { recursive: true })
      await writeFile(join(folder, 'data_extraction_rules.xml'), rules)
      return mod
    },
  ])
  return withAndroidManifest(withRules, (mod) => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(mod.modResults)
    application.$['android:dataExtractionRules'] = '@xml/data_extraction_rules'
    return mod
  })
}
