// Placeholder: no overrides are kept yet.
export async function initFeatureFlagOverridesFromStorage(): Promise<void> {}
