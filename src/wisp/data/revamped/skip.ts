/** Pass in place of options or a token to skip the operation. */
export const skip = Symbol('skip')

export type Skip = typeof skip
