import type { ReactNode } from 'react'

/** In minor units. */
export type CardRewards = { rewardsAmount: number; changeAmount: number; currency: string }

const sampleRewards = {
  thisWeek: { rewardsAmount: 1000, changeAmount: -1000, currency: 'usd' },
  thisMonth: { rewardsAmount: 4250, changeAmount: 1200, currency: 'usd' },
} satisfies Record<string, CardRewards>

type CardRewardsSummaryHeadlessProps = {
  interval: keyof typeof sampleRewards
  children: (rewards: CardRewards) => ReactNode
}

/** Sample figures until the server can tell the real ones: no screen may show them as a merchant's rewards. */
export function CardRewardsSummaryHeadless({ interval, children }: CardRewardsSummaryHeadlessProps) {
  return children(sampleRewards[interval])
}
