/** Subscribes to the hardware back button; the handler returns true to consume a press. Returns an unsubscribe. */
export type OnBackPress = (handler: () => boolean) => () => void
