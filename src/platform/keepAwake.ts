import { activateKeepAwakeAsync, deactivateKeepAwake, useKeepAwake } from 'expo-keep-awake'

/** Keeps the screen on while mounted. Does nothing where the platform does not support it. */
export const useScreenAwake = (tag: string): void => useKeepAwake(tag, { suppressDeactivateWarnings: true })

/** Keeps the screen on until the call settles. The call does not wait for it, nor fail with it. */
export async function keepAwakeDuring<Result>(tag: string, call: () => Promise<Result>): Promise<Result> {
  const isAwake = activateKeepAwakeAsync(tag).then(
    () => true,
    () => false,
  )
  try {
    return await call()
  } finally {
    void isAwake.then((isOn) => (isOn ? deactivateKeepAwake(tag) : undefined)).catch(() => undefined)
  }
}
