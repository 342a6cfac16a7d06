/** Given in place of options or of a token: the hook runs nothing. It is recognised by identity. */
export const skip = Symbol('skip')

export type Skip = typeof skip
