import type { ActivationKey } from './activationKey.types'

/** The phone turns a key into the control's accessibility action itself. */
export const onActivationKey: ActivationKey = () => undefined
