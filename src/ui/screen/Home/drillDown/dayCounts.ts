const DAY = 86_400

const secondsUntil = (time: number) => time - Date.now() / 1000

/** Whole days between now and a moment in Unix seconds, whichever comes first. */
export const daysFromNow = (time: number): number => Math.floor(Math.abs(secondsUntil(time)) / DAY)

/** Whole days that are left until then. */
export const daysBetween = (time: number): number => Math.max(0, Math.floor(secondsUntil(time) / DAY))
