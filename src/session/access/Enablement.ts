export type EnablementStateName = 'enabled' | 'disabled' | 'hidden'

/** A feature's state for this user: usable (`enabled`), visible but not yet usable (`disabled`), or `hidden`. */
export class Enablement {
  constructor(readonly state: EnablementStateName) {}

  get isEnabled(): boolean {
    return this.state === 'enabled'
  }

  get isDisabled(): boolean {
    return this.state === 'disabled'
  }

  get isHidden(): boolean {
    return this.state === 'hidden'
  }
}
