// Placeholder: the app offers no quick actions yet.
export function useQuickActionRouting(): void {}
