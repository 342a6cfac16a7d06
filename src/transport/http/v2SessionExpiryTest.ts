import { createStore } from '@/storage/createStore'

// A file of its own: the fetch, the links and the debug screen need it.
const isArmed = createStore(false)

/** From now on requests to the gateway carry an invalid session, to try out what a person sees when it expires. */
export const armV2SessionExpiryTest = () => isArmed.set(true)

export const clearV2SessionExpiryTest = () => isArmed.set(false)

export const useV2SessionExpiryTest = () => isArmed.useSelector((state) => state)
