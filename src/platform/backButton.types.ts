/** Calls the handler at each press of the phone's back button. True keeps the press from going any further. */
export type OnBackPress = (handler: () => boolean) => () => void
