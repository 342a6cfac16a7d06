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

/** Ignores what it is given, so that it can itself be an `onPress`. */
export function hideToast(): void {
  dismissToast()
}
