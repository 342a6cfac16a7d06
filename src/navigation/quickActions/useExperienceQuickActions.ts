/** Placeholder: the signed-in user's launcher shortcuts. */
export function useExperienceQuickActions(): void {}
