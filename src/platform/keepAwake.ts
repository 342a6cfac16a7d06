import { useKeepAwake } from 'expo-keep-awake'

/** The screen doesn't go dark while this is mounted. Where the platform cannot promise that, nothing happens. */
export const useScreenAwake = (tag: string): void => useKeepAwake(tag, { suppressDeactivateWarnings: true })
