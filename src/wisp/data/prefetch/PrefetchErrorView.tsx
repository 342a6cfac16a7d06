/** A prefetch renders nothing, even when it fails. */
export const PrefetchErrorView = () => null

/** Disables the boundary's default report: its `onError` reports instead, with the hook's name. */
export const reportElsewhere = () => {}
