/*
 * Defines the intervals of a spending limit, the texts that present them, and the field that holds
 * the spending to compare with each. The options are declared `as const satisfies`, so every
 * `interval` is checked against `SpendInterval` yet keeps its literal type. That check does not
 * demand completeness: an interval added to the union still compiles without an option or a
 * utilization field.
 */
import { message } from '@wisp/intl'

/**
 * `SpendingLimit` in the spend-control model types its interval as a plain string, so a stored
 * value has to be narrowed before it counts as one of these. `per_authorization` has no key in
 * `utilizationFieldByInterval`, so code that looks up the spending for any interval must handle
 * that one apart.
 */
export type SpendInterval = 'per_authorization' | 'daily' | 'weekly' | 'monthly' | 'yearly' | 'all_time'

/** The intervals that a spending limit can have, longest first. */
export const spendingLimitOptions = [
  {
    interval: 'all_time',
    label: message({
      id: 'money_management_common.cards.spendControls.intervals.allTime',
      defaultMessage: 'All time',
    }),
    description: message({
      id: 'money_management_common.cards.spendControls.intervals.allTimeDescription',
      defaultMessage: 'Maximum total spent on card',
    }),
  },
  {
    interval: 'yearly',
    label: message({
      id: 'money_management_common.cards.spendControls.intervals.yearly',
      defaultMessage: 'Every year',
    }),
    description: message({
      id: 'money_management_common.cards.spendControls.intervals.yearlyDescription',
      defaultMessage: 'Resets on January 1 at midnight UTC',
    }),
  },
  {
    interval: 'monthly',
    label: message({
      id: 'money_management_common.cards.spendControls.intervals.monthly',
      defaultMessage: 'Every month',
    }),
    description: message({
      id: 'money_management_common.cards.spendControls.intervals.monthlyDescription',
      defaultMessage: 'Resets on the 1st of every month at midnight UTC',
    }),
  },
  {
    interval: 'weekly',
    label: message({
      id: 'money_management_common.cards.spendControls.intervals.weekly',
      defaultMessage: 'Every week',
    }),
    description: message({
      id: 'money_management_common.cards.spendControls.intervals.weeklyDescription',
      defaultMessage: 'Resets every Sunday at midnight UTC',
    }),
  },
  {
    interval: 'daily',
    label: message({
      id: 'money_management_common.cards.spendControls.intervals.daily',
      defaultMessage: 'Daily',
    }),
    description: message({
      id: 'money_management_common.cards.spendControls.intervals.dailyDescription',
      defaultMessage: 'Resets every day at midnight UTC',
    }),
  },
  {
    interval: 'per_authorization',
    label: message({
      id: 'money_management_common.cards.spendControls.intervals.perAuthorization',
      defaultMessage: 'Every transaction',
    }),
    description: message({
      id: 'money_management_common.cards.spendControls.intervals.perAuthorizationDescription',
      defaultMessage: 'Capped to a maximum amount',
    }),
  },
] as const satisfies readonly { interval: SpendInterval; label: unknown; description: unknown }[]

/** What a card has spent in the interval's current period. There is none for a single transaction. */
export const utilizationFieldByInterval = {
  daily: 'lastDay',
  weekly: 'lastWeek',
  monthly: 'lastMonth',
  yearly: 'lastYear',
  all_time: 'allTime',
} as const
