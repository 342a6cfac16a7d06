export type SystemSettings = {
  /** Opens the app's own page in the phone's settings, where a denied permission can be granted. */
  open: () => Promise<void>
}
