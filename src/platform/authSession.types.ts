export type AuthSessionResult = { type: 'success'; url: string } | { type: string }

/**
 * Opens a page in the phone's own browser, where security keys and passkeys work, until it comes back to an address that
 * begins with `returnUrl`. A person who closes it has cancelled.
 */
export type OpenAuthSession = (url: string, returnUrl: string) => Promise<AuthSessionResult>
