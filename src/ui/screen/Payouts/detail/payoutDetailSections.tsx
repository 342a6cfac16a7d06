import { createContext, useContext } from 'react'
import { StyleSheet } from 'react-native'
import { spacing } from '@/design-system/theme/spacing'
import InlineErrorMessage from '@/ui/kit/InlineErrorMessage'
import LumoSpinner from '@/ui/kit/LumoSpinner'
import { MessageScreen } from '@/ui/kit/MessageScreen'
import { createSectionReadiness, SECTION_STATUS } from '@/ui/sections/sectionReadiness'
import { type MessageDescriptor, useIntl } from '@wisp/intl'

export const PAYOUT_DETAIL_SECTION_IDS = {
  header: 'header',
  accountDetails: 'accountDetails',
  details: 'details',
  timeline: 'timeline',
  balanceTransactions: 'balanceTransactions',
  metadata: 'metadata',
} as const

export const PAYOUT_DETAIL_SECTION_STATUS = SECTION_STATUS

type SectionId = keyof typeof PAYOUT_DETAIL_SECTION_IDS

export const {
  Provider: PayoutDetailLoadingProvider,
  useReportStatus: useReportPayoutDetailSectionStatus,
  useAllReady: usePayoutDetailAllReady,
} = createSectionReadiness<SectionId>('PayoutDetail')

/** Every section calls this with its Headless status, also when it then renders nothing. */
export function useReportSection(id: SectionId, status: string): void {
  const { loading, ready } = PAYOUT_DETAIL_SECTION_STATUS
  useReportPayoutDetailSectionStatus(id, status === 'loading' ? loading : ready)
}

/** Loads the whole screen anew. */
export const ReloadPayoutDetailContext = createContext<(() => void) | undefined>(undefined)

/** The others fail only together with the header, whose button serves them too. */
const sectionsWithRetry: readonly SectionId[] = ['header', 'balanceTransactions']

/** What the sections' `attach` options share. A failed section counts as ready; without a title it is just absent. */
export function sectionOptions(id: SectionId, errorTitle?: MessageDescriptor) {
  function UnexpectedError() {
    const intl = useIntl()
    const reload = useContext(ReloadPayoutDetailContext)
    useReportSection(id, 'failed')
    if (!errorTitle) return null
    const title = intl.formatMessage(errorTitle)
    return sectionsWithRetry.includes(id) ? (
      <MessageScreen type="error" title={title} onActionPressed={reload} />
    ) : (
      <InlineErrorMessage text={title} />
    )
  }
  return { project: 'plinthar', ErrorComponent: UnexpectedError, LoadingFallback: <LumoSpinner /> }
}

/** For the sections that have a title. */
export const sectionStyles = StyleSheet.create({
  column: { gap: spacing(1) },
  title: { paddingTop: spacing(2) },
})
