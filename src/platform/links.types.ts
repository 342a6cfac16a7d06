export type Links = {
  /** Hands an address to whatever the person has for it: a browser, a mail client, the phone. */
  open: (url: string) => Promise<void>
  /** Whether the phone has an app for the address. */
  canOpen: (url: string) => Promise<boolean>
}
