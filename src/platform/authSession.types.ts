export type AuthSessionResult = { type: 'success'; url: string } | { type: string }

/**
 * Opens a page in the system browser, where security keys and passkeys work, and resolves when it redirects to a URL
 * that starts with `returnUrl`. If the user closes it, the result is a cancellation.
 */
export type OpenAuthSession = (url: string, returnUrl: string) => Promise<AuthSessionResult>
