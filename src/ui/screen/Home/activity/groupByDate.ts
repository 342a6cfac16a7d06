import { type IntlObject, ZonedDate } from '@wisp/intl'
import { formatSectionTitle } from './activityDates'
import type { RecentActivityItem } from './RecentActivityItem'

export type ActivitySection = { title: string; data: RecentActivityItem[] }

/** One section per day, in order of each day's first item, even if a day's items are not adjacent. */
export function groupByDate(
  items: readonly RecentActivityItem[],
  intl: IntlObject,
  timeZone: string,
  time: number,
): ActivitySection[] {
  const now = new ZonedDate(time, timeZone)
  const sections = new Map<string, ActivitySection>()
  for (const item of items) {
    const date = new ZonedDate(item.timestamp * 1000, timeZone)
    const day = `${date.getFullYear()}-${date.getMonth()}-${date.getDate()}`
    const section = sections.get(day)
    if (section) section.data.push(item)
    else sections.set(day, { title: formatSectionTitle(date, now, intl), data: [item] })
  }
  return [...sections.values()]
}
