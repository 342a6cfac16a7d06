/** Left alone, the navigator picks a face and a size of its own. */
export const headerTitleFont = { fontFamily: 'System', fontSize: 17, fontWeight: '600' } as const
