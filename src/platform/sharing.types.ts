export type Shared = { title?: string; message?: string; url?: string }

export type Sharing = {
  /** Opens the share sheet; resolves to false when the user closed it without sharing. */
  share: (shared: Shared) => Promise<boolean>
}
