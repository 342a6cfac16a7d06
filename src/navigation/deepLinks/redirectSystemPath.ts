// Placeholder: addresses from outside are matched as they come.
export const redirectSystemPath = ({ path }: { path: string; initial: boolean }): string | null => path
