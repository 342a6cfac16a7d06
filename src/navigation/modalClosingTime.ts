import { Platform } from 'react-native'

/**
 * How long to wait before opening a modal screen while another one, a sheet or a dialog may still be closing: iOS would
 * show neither that screen nor any later one of its stack.
 */
export const getModalClosingTime = (): number => (Platform.OS === 'ios' ? 700 : 0)

export async function waitForModalToClose(): Promise<void> {
  const time = getModalClosingTime()
  if (time > 0) await new Promise((resolve) => setTimeout(resolve, time))
}
