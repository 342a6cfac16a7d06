/**
 * Calls back when the user touches anything, or activates it with a screen reader or a keyboard. Returns props for the
 * view around all screens.
 */
export type UseUserActions = (onAction: () => void) => object
