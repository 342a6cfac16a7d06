export type PendingCredit = {
  value: number
  currency: string
  /** ISO 8601, by the device's clock. */
  createdAt: string
}

/** Tracks the one credit in flight. Credits are compared by identity, since the next may have the same amount. */
export class CreditInFlight {
  private credit: PendingCredit | null = null
  private fallback: ReturnType<typeof setTimeout> | undefined
  /** The credit that the latest search is for; search responses may arrive late. */
  searched: PendingCredit | null = null

  get isThere() {
    return this.credit !== null
  }

  has(credit: PendingCredit) {
    return this.credit === credit
  }

  begin(credit: PendingCredit) {
    this.credit = credit
  }

  watch(credit: PendingCredit, patience: number, onTimeout: () => void) {
    this.searched = credit
    this.fallback = setTimeout(onTimeout, patience)
  }

  /** Returns false if this credit is no longer in flight, in which case the caller must ignore it. */
  end(credit: PendingCredit | null): boolean {
    if (!credit || credit !== this.credit) return false
    this.clear()
    return true
  }

  clear() {
    this.credit = null
    clearTimeout(this.fallback)
  }
}
