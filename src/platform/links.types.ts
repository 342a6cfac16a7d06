export type Links = {
  /** Opens a URL in the app that handles it: a browser, a mail client, the dialer. */
  open: (url: string) => Promise<void>
  /** Whether an installed app can handle the URL. */
  canOpen: (url: string) => Promise<boolean>
}
