import type { Alerts } from './alerts.types'
import { askInNativeDialog, type DialogChoice } from './nativeDialog.web'

const tones: Record<string, DialogChoice['tone']> = { cancel: 'plain', destructive: 'destructive' }

/** react-native-web's `Alert` does nothing, so this shows a dialog instead. */
export const alerts: Alerts = {
  show(title, message, buttons = [{ text: 'OK' }]) {
    void askInNativeDialog(
      title,
      [title, message],
      buttons.map(({ text, style = 'default' }, index) => [
        String(index),
        { label: text, tone: tones[style] ?? 'main' },
      ]),
      // Escape acts as the cancel button, like the back button on a phone.
    ).then((chosen) => {
      const button =
        chosen === undefined ? buttons.find(({ style }) => style === 'cancel') : buttons[Number(chosen)]
      button?.onPress?.()
    })
  },
}
