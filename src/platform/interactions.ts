import { InteractionManager, Platform } from 'react-native'

/** Android drops frames when heavy work starts during an animation. iOS does not, so there it runs at once. */
export function runAfterAndroidInteractions(callback: () => void): void {
  if (Platform.OS === 'ios') callback()
  else InteractionManager.runAfterInteractions(callback)
}

export const afterAndroidInteractions = () =>
  new Promise<void>((resolve) => runAfterAndroidInteractions(resolve))

/** Runs the callback once animations and gestures have finished. Returns a function that cancels it. */
export function runAfterInteractions(callback: () => void): () => void {
  const task = InteractionManager.runAfterInteractions(callback)
  return () => task.cancel()
}
