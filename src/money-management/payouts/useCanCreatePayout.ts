/** Placeholder: the first currency in which the business can pay out now, or null. */
export const useCanCreatePayout = (): string | null => null
