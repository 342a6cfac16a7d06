// In its own file because both the fetch and the debug screen need it.
let isArmed = false

/** For testing session expiry: gateway requests carry an invalid session until the next one completes. */
export const armV2SessionExpiryTest = () => void (isArmed = true)

export const clearV2SessionExpiryTest = () => void (isArmed = false)

export const isV2SessionExpiryTestArmed = () => isArmed
