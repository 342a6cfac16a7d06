/*
 * Holds the sample data for the measure screen, computed once when the module loads. The sales are
 * generated by a formula without randomness, so each run shows the same figures.
 */
import {
  BankIcon,
  CardIcon,
  type IconComponent,
  RefundIcon,
  SubscriptionIcon,
} from '@/design-system/icons/icons'

/**
 * The chart spreads each series over the full width by index, so amounts and previous should cover
 * equally long spans.
 */
export type Period = {
  key: string
  label: string
  comparedTo: string
  from: string
  to: string
  /** In cents, so that the large figure is the sum of its chart. */
  amounts: readonly number[]
  previous: readonly number[]
}

/** Realistic sample sales that grow by `growth`, with alternating busy and quiet days. */
function sales(count: number, start: number, growth: number, phase: number): number[] {
  return Array.from({ length: count }, (_, index) => {
    // Rises evenly from 1 to 1 + growth, so 28 values with growth 0.42 end at 1.42. A count of 1
    // would divide by zero.
    const trend = 1 + (growth * index) / (count - 1)
    // Two waves keep this between 0.84 and 1.16; the phase shifts them, so two series don't move
    // in step.
    const rhythm = 1 + 0.11 * Math.sin(index * 0.9 + phase) + 0.05 * Math.sin(index * 2.3 + phase * 2)
    return Math.round(start * trend * rhythm)
  })
}

/**
 * The tuple type guarantees a first period, which the screen uses as its default. The counts fit
 * the dates: 28 days, 13 weeks and 12 months.
 */
export const periods: readonly [Period, ...Period[]] = [
  {
    key: 'month',
    label: '4 weeks',
    comparedTo: 'vs previous 4 weeks',
    from: '23 Nov',
    to: '20 Dec',
    amounts: sales(28, 154_260, 0.42, 0.4),
    previous: sales(28, 149_800, 0.18, 2.1),
  },
  {
    key: 'quarter',
    label: '3 months',
    comparedTo: 'vs previous 3 months',
    from: '21 Sep',
    to: '20 Dec',
    amounts: sales(13, 1_184_300, -0.12, 4),
    previous: sales(13, 1_170_900, 0.04, 1),
  },
  {
    key: 'year',
    label: '1 year',
    comparedTo: 'vs previous year',
    from: 'Jan',
    to: 'Dec',
    amounts: sales(12, 4_318_700, 0.35, 5.2),
    previous: sales(12, 3_904_100, 0.12, 3),
  },
]

/**
 * The amount is in cents, negative for money going out.
 */
export type Activity = { icon: IconComponent; title: string; detail: string; amount: number }

export const activities: readonly Activity[] = [
  { icon: CardIcon, title: 'Harbor Coffee Roasters', detail: 'Payment · 14:32', amount: 128_400 },
  { icon: SubscriptionIcon, title: 'Lena Marquardt', detail: 'Subscription · 13:05', amount: 4_900 },
  { icon: RefundIcon, title: 'Oliver Brandt', detail: 'Refund · 11:48', amount: -7_250 },
  { icon: BankIcon, title: 'Payout to bank', detail: 'Arrives tomorrow', amount: -1_842_075 },
]

/**
 * Gives 0 for an empty list.
 */
export const sum = (amounts: readonly number[]) => amounts.reduce((total, amount) => total + amount, 0)
