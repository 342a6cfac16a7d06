/** Placeholder: opens what an address from outside asks for. */
export function useDeepLinkProcessor(): void {}
