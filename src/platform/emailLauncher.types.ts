/** Both reject when no e-mail app can be opened. */
export type EmailLauncher = {
  openComposer: (message: { to: string }) => Promise<void>
  openInbox: (address?: string) => Promise<void>
}
