// Placeholder: no notification opens the app yet.
export async function checkColdStartNotification(): Promise<void> {}
