/** Without this, the navigator uses its own font and size. */
export const headerTitleFont = { fontFamily: 'System', fontSize: 17, fontWeight: '600' } as const
