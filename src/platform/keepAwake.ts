import { useKeepAwake } from 'expo-keep-awake'

/** Keeps the screen on while mounted. Does nothing where the platform does not support it. */
export const useScreenAwake = (tag: string): void => useKeepAwake(tag, { suppressDeactivateWarnings: true })
