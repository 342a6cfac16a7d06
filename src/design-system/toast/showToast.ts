import { dismissToast, presentToast, type ToastType } from './toastStore'

export type { ToastType }

export type ToastOptions = {
  /** False keeps the toast until `hideToast`. */
  autoHide?: boolean
  onPress?: () => void
}

export default function showToast(type: ToastType, text: string, options: ToastOptions = {}): void {
  const { autoHide = true, onPress } = options
  presentToast({ type, text1: text, onPress, props: { persistent: !autoHide } })
}

/** Takes no arguments, so it can be passed directly as an `onPress`. */
export function hideToast(): void {
  dismissToast()
}
