/** Placeholder: opens the target of a deep link. */
export function useDeepLinkProcessor(): void {}
