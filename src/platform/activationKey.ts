import type { ActivationKey } from './activationKey.types'

/** Not needed on a phone, where the OS maps the key to the control's accessibility action. */
export const onActivationKey: ActivationKey = () => undefined
