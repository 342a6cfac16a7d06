export type PendingCredit = {
  value: number
  currency: string
  /** ISO 8601, by the device's clock. */
  createdAt: string
}

/** The one credit on its way. It is known by its identity: the next one may have the same amount. */
export class CreditInFlight {
  private credit: PendingCredit | null = null
  private fallback: ReturnType<typeof setTimeout> | undefined
  /** What the latest search looks for; its answers may come late. */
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

  /** False when it had ended before: then nothing more may come of it. */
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
