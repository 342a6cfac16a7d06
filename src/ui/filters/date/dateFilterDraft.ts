import type { DateFilterUnit, DateFilterValue } from '@/money-management/core/filters/DateFilterValue'
import { toLatinDigits } from '@/utils/digits'
import { currentTime, daysFrom, startOfDay, ZonedDate } from '@wisp/intl'
import { dateFilterMessages } from './dateFilterMessages'

export type DateFilterMode = DateFilterValue['mode']
/** "At any time" is not a mode: it means a null value. */
export type DateFilterChoice = DateFilterMode | 'any_time'
export type DateField = 'date' | 'startDate' | 'endDate'

/** The editor's state. Each mode's fields are kept, so they are still there when the user switches back. */
export type DateFilterDraft = {
  isAnyTime: boolean
  /** Kept, but ignored, while `isAnyTime` is true. */
  mode: DateFilterMode
  /** As typed. */
  amount: string
  unit: DateFilterUnit
  date: Date
  startDate: Date
  endDate: Date
  /** Which dates the user has chosen; the others are defaults. */
  chosen: Readonly<Record<DateField, boolean>>
  timeZone: string
}

const { modes } = dateFilterMessages

export const dateFilterChoices = [
  { choice: 'any_time', name: modes.anyTime },
  { choice: 'is_in_the_last', name: modes.isInTheLast },
  { choice: 'is_equal_to', name: modes.isEqualTo },
  { choice: 'is_between', name: modes.isBetween },
  { choice: 'is_on_or_after', name: modes.isOnOrAfter },
  { choice: 'is_on_or_before', name: modes.isOnOrBefore },
] as const

export const dateFilterUnits = ['hours', 'days', 'months'] as const

/** An existing value keeps its own time zone; a new one gets `timeZone`. */
export function createDateFilterDraft(value: DateFilterValue | null, timeZone: string): DateFilterDraft {
  const now = currentTime(value?.timeZone ?? timeZone)
  const draft: DateFilterDraft = {
    isAnyTime: value === null,
    mode: value?.mode ?? 'is_in_the_last',
    amount: '7',
    unit: 'days',
    date: now,
    startDate: daysFrom(now, -7),
    endDate: now,
    chosen: { date: false, startDate: false, endDate: false },
    timeZone: now.timeZone,
  }
  if (!value) return draft
  switch (value.mode) {
    case 'is_in_the_last':
      return { ...draft, amount: `${value.amount}`, unit: value.unit }
    case 'is_between':
      return chooseDate(chooseDate(draft, 'startDate', value.startDate), 'endDate', value.endDate)
    default:
      return chooseDate(draft, 'date', value.date)
  }
}

export function chooseDate(draft: DateFilterDraft, field: DateField, date: Date): DateFilterDraft {
  return { ...draft, [field]: date, chosen: { ...draft.chosen, [field]: true } }
}

const isSingleDay = (mode: DateFilterMode) =>
  mode === 'is_equal_to' || mode === 'is_on_or_after' || mode === 'is_on_or_before'

/** A chosen date carries over when switching from a single day to a range, and back. */
export function chooseMode(draft: DateFilterDraft, choice: DateFilterChoice): DateFilterDraft {
  if (choice === 'any_time') return { ...draft, isAnyTime: true }
  const next = { ...draft, isAnyTime: false, mode: choice }
  if (isSingleDay(draft.mode) && choice === 'is_between' && draft.chosen.date) {
    return chooseDate(next, 'startDate', draft.date)
  }
  if (draft.mode === 'is_between' && isSingleDay(choice) && draft.chosen.startDate) {
    return chooseDate(next, 'date', draft.startDate)
  }
  return next
}

/** The leading digits of the text, at most four: a larger amount could give an out-of-range date. */
export function readAmount(text: string): string {
  return /^\s*\+?(\d{0,4})/.exec(toLatinDigits(text))?.[1] ?? ''
}

export function toDateFilterValue(draft: DateFilterDraft): DateFilterValue | null {
  const { isAnyTime, mode, unit, date, startDate, endDate, timeZone } = draft
  if (isAnyTime) return null
  switch (mode) {
    case 'is_in_the_last':
      return { mode, amount: Number(draft.amount) || 1, unit, timeZone }
    case 'is_equal_to':
    case 'is_on_or_after':
    case 'is_on_or_before':
      return { mode, date, timeZone }
    case 'is_between':
      return { mode, startDate, endDate, timeZone }
    default:
      throw new Error(`Unhandled mode: ${mode as string}`)
  }
}

/** If the start is after the end, moves the end to the start. */
export function keepRangeInOrder(draft: DateFilterDraft): DateFilterDraft {
  return draft.startDate > draft.endDate ? { ...draft, endDate: draft.startDate } : draft
}

export function isRangeInOrder({ startDate, endDate, timeZone }: DateFilterDraft): boolean {
  return startOfDay(new ZonedDate(startDate, timeZone)) < startOfDay(new ZonedDate(endDate, timeZone))
}
