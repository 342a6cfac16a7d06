/*
 * Pairs each billing rhythm the form offers with the interval sent to the server, and translates
 * the labels for the current locale.
 */
import { useMemo } from 'react'
import { type MessageDescriptor, useIntl } from '@wisp/intl'
import { productCreateMessages as messages } from './productCreateMessages'

export type RecurringOption = {
  id: string
  label: string
  /** As the server names it. */
  value: { interval: 'day' | 'week' | 'month' | 'year'; interval_count: number }
}

const option = (
  id: string,
  label: MessageDescriptor,
  interval: RecurringOption['value']['interval'],
  interval_count = 1,
) => ({ id, label, value: { interval, interval_count } })

/**
 * The form starts with the id "monthly" and finds its option by id, so that id must stay.
 * "every-3-months" becomes the interval "month" with a count of 3; without a count it is 1.
 */
const options = [
  option('daily', messages.recurringDaily, 'day'),
  option('weekly', messages.recurringWeekly, 'week'),
  option('monthly', messages.recurringMonthly, 'month'),
  option('every-3-months', messages.recurringEvery3Months, 'month', 3),
  option('every-6-months', messages.recurringEvery6Months, 'month', 6),
  option('yearly', messages.recurringYearly, 'year'),
]

/** How often a recurring price can be billed. */
export function useRecurringOptions(): RecurringOption[] {
  const intl = useIntl()
  return useMemo(
    () => options.map(({ label, ...rest }) => ({ ...rest, label: intl.formatMessage(label) })),
    [intl],
  )
}
