/** Placeholder: the launcher shortcuts of whoever is signed in. */
export function useExperienceQuickActions(): void {}
