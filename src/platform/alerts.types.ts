export type AlertButton = {
  text: string
  style?: 'default' | 'cancel' | 'destructive'
  onPress?: () => void
}

export type Alerts = {
  /** The phone's own alert. Without buttons it has one that closes it. */
  show: (title: string, message?: string, buttons?: AlertButton[]) => void
}
