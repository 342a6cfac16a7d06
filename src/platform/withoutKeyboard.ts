import { KeyboardController } from 'react-native-keyboard-controller'

/** Longer than any phone takes to hide its keyboard. It does not always report that. */
const longestHide = 500

/** Hides the keyboard if it is open. Runs the callback once everything that the keyboard had moved is back in place. */
export function runWithoutKeyboard(callback: () => void): void {
  if (!KeyboardController.isVisible()) {
    callback()
    return
  }
  let hasRun = false
  const run = () => {
    if (hasRun) return
    hasRun = true
    callback()
  }
  setTimeout(run, longestHide)
  void KeyboardController.dismiss().then(run)
}
