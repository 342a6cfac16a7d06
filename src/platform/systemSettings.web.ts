import { readLocationPermission, writeLocationPermission } from './locationPermission.web'
import { askInNativeDialog, type DialogChoice } from './nativeDialog.web'
import { readPermission, writePermission } from './notifications.web'
import { recordCall } from './recordCall'
import type { SystemSettings } from './systemSettings.types'

/** A page cannot open the browser's settings, so a dialog says where they are. It switches notifications and the location. */
async function showSettings(): Promise<void> {
  const permissions = [
    { name: 'notifications', read: readPermission, write: writePermission },
    { name: 'location', read: readLocationPermission, write: writeLocationPermission },
  ].map((permission) => ({ ...permission, isOn: permission.read().status === 'granted' }))
  const hint = 'In a browser, change other permissions in the site settings beside the address bar.'
  const choice = await askInNativeDialog(
    'Settings',
    ['Settings', hint],
    [
      ...permissions.map(({ name, isOn }): [string, DialogChoice] => [
        name,
        { label: `Turn ${name} ${isOn ? 'off' : 'on'}` },
      ]),
      ['done', { label: 'Done', tone: 'main' }],
    ],
  )
  const changed = permissions.find(({ name }) => name === choice)
  if (!changed) return
  changed.write({ status: changed.isOn ? 'denied' : 'granted', canAskAgain: !changed.isOn })
  // Tells the app that it is back in the foreground, as after the phone's settings.
  document.dispatchEvent(new Event('visibilitychange'))
}

export const systemSettings: SystemSettings = {
  async open() {
    recordCall('systemSettings', 'open')
    void showSettings()
  },
}
