/** A guest exists only through a payment and has no customer record. */
export const isGuestCustomerId = (id: string): boolean => id.startsWith('gcus_')
