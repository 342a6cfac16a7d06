// Placeholder: the switch is never on yet.
export async function initLocalDevFromStorage(): Promise<void> {}
