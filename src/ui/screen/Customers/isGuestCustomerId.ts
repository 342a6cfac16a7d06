/** A guest is known from a payment only: there is no customer record behind them. */
export const isGuestCustomerId = (id: string): boolean => id.startsWith('gcus_')
