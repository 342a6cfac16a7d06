import { createSectionReadiness, SECTION_STATUS } from '@/ui/sections/sectionReadiness'

export const BALANCES_OVERVIEW_SECTION_STATUS = SECTION_STATUS

export const BALANCES_OVERVIEW_SECTION_IDS = {
  totalBalance: 'totalBalance',
  accountSummary: 'accountSummary',
  faActivityPreview: 'faActivityPreview',
  cardsSummary: 'cardsSummary',
} as const

type SectionId = keyof typeof BALANCES_OVERVIEW_SECTION_IDS

/** The overview stays covered until these are ready or have failed. It does not wait for the cards. */
const REQUIRED_SECTION_IDS: readonly SectionId[] = ['totalBalance', 'accountSummary', 'faActivityPreview']

const { Provider, useReportStatus, useAllReady } = createSectionReadiness<SectionId>('BalancesOverview')

export const BalancesOverviewLoadingProvider = Provider

/** Does nothing outside the overview. */
export const useReportBalancesOverviewSectionStatus = useReportStatus

export const useIsBalancesOverviewReady = () => useAllReady(REQUIRED_SECTION_IDS)
