/** This platform has nothing to change. */
export async function migrateKeychainAccessibility(): Promise<void> {}
