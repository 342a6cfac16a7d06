const DAY = 86_400

/** Whole days between `now` and `time`, both in Unix seconds, in the past or the future. */
export const daysFromNow = (time: number, now: number): number => Math.floor(Math.abs(time - now) / DAY)

/** Whole days left until `time`; 0 once it has passed. */
export const daysBetween = (time: number, now: number): number => Math.max(0, Math.floor((time - now) / DAY))
