import { startOfDay, ZonedDate } from '@wisp/intl'

/** No daylight saving change skips noon. */
const noon = 12

/** Converts a day in `timeZone` to the same calendar day in the device's zone, which the picker uses. */
export function tzDayToPickerDate(day: Date, timeZone: string): Date {
  const zoned = new ZonedDate(day, timeZone)
  return new Date(zoned.getFullYear(), zoned.getMonth(), zoned.getDate(), noon)
}

/** Converts the picker's day to the start of the same calendar day in `timeZone`. */
export function pickerDateToTzDay(pickerDate: Date, timeZone: string): ZonedDate {
  const day = new ZonedDate(pickerDate, timeZone)
  day.setHours(noon, 0, 0, 0)
  day.setFullYear(pickerDate.getFullYear(), pickerDate.getMonth(), pickerDate.getDate())
  return startOfDay(day)
}
