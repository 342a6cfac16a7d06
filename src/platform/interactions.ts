import { InteractionManager, Platform } from 'react-native'

/** Android drops frames when heavy work starts during an animation; iOS runs its animations apart. */
export function runAfterAndroidInteractions(callback: () => void): void {
  if (Platform.OS === 'ios') callback()
  else InteractionManager.runAfterInteractions(callback)
}

export const afterAndroidInteractions = () =>
  new Promise<void>((resolve) => runAfterAndroidInteractions(resolve))

/** Runs once everything that moves has come to rest. The result calls it off. */
export function runAfterInteractions(callback: () => void): () => void {
  const task = InteractionManager.runAfterInteractions(callback)
  return () => task.cancel()
}
