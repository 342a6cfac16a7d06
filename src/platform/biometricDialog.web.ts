/** What a person's finger would have done. */
export type BiometricOutcome = 'passed' | 'cancelled' | 'enrollmentChanged' | 'failed'

const choices: Record<BiometricOutcome, string> = {
  passed: 'Touch the sensor',
  cancelled: 'Cancel',
  enrollmentChanged: 'Touch it after a finger was added',
  failed: 'Let the sensor fail',
}

const style = `
  .biometric-prompt { color-scheme: light dark; background: Canvas; color: CanvasText; border: 0; border-radius: 24px;
    width: min(320px, 80vw); padding: 24px; pointer-events: auto; font: 16px/1.5 system-ui; text-align: center; box-shadow: 0 8px 40px #0006 }
  .biometric-prompt::backdrop { background: #0006 }
  .biometric-prompt p { margin: 0 0 16px; font-weight: 600 }
  .biometric-prompt button { display: block; width: 100%; min-height: 44px; margin-top: 8px; font: inherit;
    color: inherit; background: #8883; border: 0; border-radius: 12px; cursor: pointer }
  .biometric-prompt button:first-of-type { background: #533afd; color: #fff }`

/** A page cannot read fingers: the person at the browser, or a test, says what the sensor would have said. */
export function askForBiometrics(message = 'Confirm that it is you'): Promise<BiometricOutcome> {
  const dialog = document.createElement('dialog')
  dialog.className = 'biometric-prompt'
  dialog.setAttribute('aria-label', 'Biometric prompt')
  const look = document.createElement('style')
  look.textContent = style
  const text = document.createElement('p')
  text.textContent = message
  dialog.append(look, text)

  return new Promise((resolve) => {
    for (const outcome of Object.keys(choices) as BiometricOutcome[]) {
      const button = document.createElement('button')
      button.textContent = choices[outcome]
      button.onclick = () => dialog.close(outcome)
      dialog.append(button)
    }
    // Escape closes it without an outcome.
    dialog.onclose = () => {
      dialog.remove()
      resolve((dialog.returnValue || 'cancelled') as BiometricOutcome)
    }
    document.body.append(dialog)
    // Above the app's own modals, which stay open beneath.
    dialog.showModal()
  })
}
