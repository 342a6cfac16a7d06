const DAY = 86_400

const secondsUntil = (time: number) => time - Date.now() / 1000

/** Whole days between now and `time` (Unix seconds), in the past or the future. */
export const daysFromNow = (time: number): number => Math.floor(Math.abs(secondsUntil(time)) / DAY)

/** Whole days left until `time`; 0 once it has passed. */
export const daysBetween = (time: number): number => Math.max(0, Math.floor(secondsUntil(time) / DAY))
