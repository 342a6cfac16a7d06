export type AlertButton = {
  text: string
  style?: 'default' | 'cancel' | 'destructive'
  /** iOS shows it in bold. */
  isPreferred?: boolean
  onPress?: () => void
}

export type Alerts = {
  /** Shows a native alert. Without `buttons`, it has a single button that closes it. */
  show: (title: string, message?: string, buttons?: AlertButton[]) => void
}
