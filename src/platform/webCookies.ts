import { type TurboModule, TurboModuleRegistry } from 'react-native'

type Networking = TurboModule & { clearCookies: (done: () => void) => void }

/** Clears the cookies of the app's web view, such as those of an ended session. */
export async function clearWebCookies(): Promise<void> {
  const networking = TurboModuleRegistry.get<Networking>('Networking')
  if (networking) await new Promise<void>((resolve) => networking.clearCookies(resolve))
}
