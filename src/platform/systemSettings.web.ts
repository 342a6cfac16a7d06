import { askInNativeDialog } from './nativeDialog.web'
import { recordCall } from './recordCall'
import type { SystemSettings } from './systemSettings.types'

/** A page cannot open the browser's settings, so a dialog says where they are. */
export const systemSettings: SystemSettings = {
  async open() {
    recordCall('systemSettings', 'open')
    const hint = 'In a browser, change permissions in the site settings beside the address bar.'
    void askInNativeDialog('Settings', ['Settings', hint], [['done', { label: 'Done', tone: 'main' }]])
  },
}
