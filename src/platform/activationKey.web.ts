/*
 * Turns a press of Enter or Space into one activation.
 */
import type { KeyboardEvent } from 'react'
import type { ActivationKey } from './activationKey.types'

export const onActivationKey: ActivationKey = (activate) => ({
  onKeyDown: (event: KeyboardEvent) => {
    // A key that is held down sends repeated events, which must not activate again.
    if (event.repeat || (event.key !== 'Enter' && event.key !== ' ')) return
    // Otherwise Space would also scroll the page.
    event.preventDefault()
    activate()
  },
})
