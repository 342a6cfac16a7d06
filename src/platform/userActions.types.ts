/**
 * Calls back when the user touches anything, or activates it with a screen reader or a keyboard. Returns props for the
 * view around all screens.
 */
export type UseUserActions = (onAction: () => void) => object

/** For a control with an accessibility handler of its own, which gets neither a touch nor a click. */
export type ReportUserAction = () => void
