// A file of its own: the fetch and the debug screen need it.
let isArmed = false

/** Until an answer comes, requests to the gateway carry an invalid session: to try out what a person sees then. */
export const armV2SessionExpiryTest = () => void (isArmed = true)

export const clearV2SessionExpiryTest = () => void (isArmed = false)

export const isV2SessionExpiryTestArmed = () => isArmed
