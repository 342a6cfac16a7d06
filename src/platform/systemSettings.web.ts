import { askInNativeDialog } from './nativeDialog.web'
import { readPermission, writePermission } from './notifications.web'
import { recordCall } from './recordCall'
import type { SystemSettings } from './systemSettings.types'

/** A page cannot open the browser's settings, so a dialog says where they are. Notifications are switched in it. */
async function showSettings(): Promise<void> {
  const isOn = readPermission().status === 'granted'
  const hint = 'In a browser, change other permissions in the site settings beside the address bar.'
  const choice = await askInNativeDialog(
    'Settings',
    ['Settings', hint],
    [
      ['switch', { label: isOn ? 'Turn notifications off' : 'Turn notifications on' }],
      ['done', { label: 'Done', tone: 'main' }],
    ],
  )
  if (choice !== 'switch') return
  writePermission({ status: isOn ? 'denied' : 'granted', canAskAgain: !isOn })
  // Tells the app that it is back in the foreground, as after the phone's settings.
  document.dispatchEvent(new Event('visibilitychange'))
}

export const systemSettings: SystemSettings = {
  async open() {
    recordCall('systemSettings', 'open')
    void showSettings()
  },
}
