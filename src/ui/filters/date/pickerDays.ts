import { startOfDay, ZonedDate } from '@wisp/intl'

/** The clocks of no zone skip it. */
const noon = 12

/** A date that the picker, which reads the device's calendar, shows as the day that `day` is in the zone. */
export function tzDayToPickerDate(day: Date, timeZone: string): Date {
  const zoned = new ZonedDate(day, timeZone)
  return new Date(zoned.getFullYear(), zoned.getMonth(), zoned.getDate(), noon)
}

/** The start, in the zone, of the day that the picker showed. */
export function pickerDateToTzDay(pickerDate: Date, timeZone: string): ZonedDate {
  const day = new ZonedDate(pickerDate, timeZone)
  day.setHours(noon, 0, 0, 0)
  day.setFullYear(pickerDate.getFullYear(), pickerDate.getMonth(), pickerDate.getDate())
  return startOfDay(day)
}
