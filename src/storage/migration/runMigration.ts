// Placeholder: there is no earlier app to take anything over from yet.
export async function runMigration(): Promise<void> {}
