/**
 * Whether `time` was less than `ms` ago; both in milliseconds. A time far in the future counts as old: the clock has been
 * set back since.
 */
export const isWithin = (time: number, ms: number): boolean => Math.abs(Date.now() - time) < ms
