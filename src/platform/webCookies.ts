import { type TurboModule, TurboModuleRegistry } from 'react-native'

type Networking = TurboModule & { clearCookies: (done: () => void) => void }

/** Removes what web pages have left in the app's own web view, such as a session that has ended. */
export async function clearWebCookies(): Promise<void> {
  const networking = TurboModuleRegistry.get<Networking>('Networking')
  if (networking) await new Promise<void>((resolve) => networking.clearCookies(resolve))
}
