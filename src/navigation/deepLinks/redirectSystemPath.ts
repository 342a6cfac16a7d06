// Placeholder: deep link paths are matched unchanged.
export const redirectSystemPath = ({ path }: { path: string; initial: boolean }): string | null => path
