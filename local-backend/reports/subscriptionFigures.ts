/*
 * Computes the subscription charts from the full list of subscriptions and one interval. Some
 * figures describe a single moment, mostly the interval's end, and others count what happened
 * within it. A `payingSince` of Infinity stands for a subscription that never pays, so it is left
 * out of revenue and churn.
 */
import { day, type Interval } from '../calendar'
import { payingSince, type Subscription } from '../seed/subscriptions'

const amountOf = (subscriptions: Subscription[]) =>
  subscriptions.reduce((sum, subscription) => sum + subscription.amount, 0)

/**
 * A subscription counts at the very second it starts paying, but no longer at the second it is
 * canceled.
 */
const payingAt = (all: Subscription[], time: number) =>
  all.filter((one) => payingSince(one) <= time && (one.canceledAt ?? Infinity) > time)

const within = ({ start, end }: Interval, time: number | null) => time !== null && time >= start && time < end

/** Paying subscribers who canceled during the interval. */
const lostIn = (all: Subscription[], interval: Interval) =>
  all.filter((one) => within(interval, one.canceledAt) && payingSince(one) < Infinity)

/**
 * An empty whole gives 0 instead of NaN.
 */
const share = (part: number, whole: number) => (whole === 0 ? 0 : part / whole)

const perSubscriber = (all: Subscription[], { end }: Interval) => {
  // Amounts of 1000, 1000 and 2500 at the interval's end give 1500.
  const paying = payingAt(all, end)
  return Math.round(share(amountOf(paying), paying.length))
}

/** The average lifetime in months, estimated from canceled subscriptions. */
function monthsOf(all: Subscription[], end: number): number {
  // Looks at every cancellation before the end, not just those within the interval.
  const left = all.filter(({ canceledAt }) => canceledAt !== null && canceledAt < end)
  const month = 30 * day
  // Someone who canceled before paying would get a negative time, so it is raised to 0. Stays of
  // 60 and 120 days are 2 and 4 months, 3 on average. Without cancellations the estimate is 12
  // months, and it is never below 1.
  const stayed = left.map((one) => Math.max(0, (one.canceledAt ?? 0) - payingSince(one)) / month)
  return stayed.length === 0
    ? 12
    : Math.max(1, stayed.reduce((sum, months) => sum + months, 0) / stayed.length)
}

/** Each data story's value for an interval: minor units a month, counts or fractions. */
export const subscriptionFigures: Record<string, (all: Subscription[], interval: Interval) => number> = {
  mrr: (all, { end }) => amountOf(payingAt(all, end)),
  mrr_growth: (all, { start, end }) => amountOf(payingAt(all, end)) - amountOf(payingAt(all, start)),
  active_subscribers: (all, { end }) => payingAt(all, end).length,
  new_subscribers: (all, interval) => all.filter((one) => within(interval, payingSince(one))).length,
  churned_revenue: (all, interval) => amountOf(lostIn(all, interval)),
  new_trials: (all, interval) =>
    all.filter(({ trialEnd, created }) => trialEnd !== null && within(interval, created)).length,
  subscriber_churn_rate: (all, interval) =>
    share(lostIn(all, interval).length, payingAt(all, interval.start).length),
  trial_conversion_rate: (all, interval) => {
    // Trials are counted by when they end, not when they start: if four end in the interval and
    // three of them go on to pay, the rate is 0.75.
    const ended = all.filter(({ trialEnd }) => within(interval, trialEnd))
    return share(ended.filter((one) => payingSince(one) < Infinity).length, ended.length)
  },
  arpu: perSubscriber,
  subscriber_ltv: (all, interval) => Math.round(perSubscriber(all, interval) * monthsOf(all, interval.end)),
}
