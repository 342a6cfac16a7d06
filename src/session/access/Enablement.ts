export type EnablementStateName = 'enabled' | 'disabled' | 'hidden'

/** Whether a feature is there for this person: usable, visible but not yet usable, or not there at all. */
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
