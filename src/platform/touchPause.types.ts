/** In ms: the longest time between the taps of a double tap, and some for the screen to change. */
export const doubleTapPause = 500

/**
 * Props for a view that takes no touch, nor do its children, for `duration` ms after it was mounted or `cause` changed.
 * Nothing changes its look, and Android's screen reader can activate its buttons all the same.
 */
export type UseTouchPause = (duration: number, cause: unknown) => object
