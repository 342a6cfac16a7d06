/*
 * Lists the business's accounts and reports to the overview when this section is ready. The
 * headless component supplies the summary; each account becomes a group of rows, and pressing a
 * payments row opens one shared breakdown sheet for that currency. A failed load and a crash while
 * rendering end in the same message.
 */
import { type AccountSummaryEntry, AccountSummarySectionHeadless } from '@/money-management'
import { attach } from '@/money-management/core'
import type { ErrorViewProps } from '@/observability/ErrorBoundary'
import type { CapabilityToken } from '@/transport/tokens/CapabilityToken'
import LumoSpinner from '@/ui/kit/LumoSpinner'
import { useReportBalancesOverviewSectionStatus } from '@/ui/records/balance/overviewReadiness'
import { useLastLoaded, useResetOnRefresh } from '@/ui/sections/RefreshContext'
import { SectionFailure } from '@/ui/sections/SectionFailure'
import { useIntl } from '@wisp/intl'
import { useSheet } from '../parts/Sheet'
import { AccountRows } from './AccountRows'
import { overviewMessages as messages } from './overviewMessages'
import { PaymentsBreakdownSheet } from './PaymentsBreakdownSheet'

type Props = {
  accountSummary: { isLoading: boolean; accounts: AccountSummaryEntry[] | null; error: Error | null }
  token: CapabilityToken
}

function AccountsSectionUi({ accountSummary: { isLoading, error, ...summary }, token }: Props) {
  const intl = useIntl()
  // Only null leads to the spinner below; an empty list counts as loaded and shows no rows.
  const accounts = useLastLoaded(summary.accounts, isLoading)
  // The subject is the pressed currency, and the sheet is rendered only while there is one.
  const breakdown = useSheet<string>()
  // An error counts as ready too, since the overview would otherwise go on waiting for this
  // section.
  useReportBalancesOverviewSectionStatus('accountSummary', accounts || error ? 'ready' : 'loading')
  return (
    <>
      {error ? (
        <SectionFailure text={intl.formatMessage(messages.failed)} />
      ) : (
        (accounts?.map((entry) => (
          <AccountRows
            key={'id' in entry ? entry.id : entry.type}
            entry={entry}
            onOpenBreakdown={breakdown.open}
          />
        )) ?? <LumoSpinner size="small" />)
      )}
      {breakdown.subject && (
        <PaymentsBreakdownSheet
          control={breakdown.control}
          token={token}
          currency={breakdown.subject}
          entry={accounts?.find((entry) => entry.type === 'payments')}
        />
      )}
    </>
  )
}

function AccountsCrash({ reset }: ErrorViewProps) {
  useResetOnRefresh(reset)
  // The crashed section can no longer report for itself, so its replacement does so under the same
  // name.
  useReportBalancesOverviewSectionStatus('accountSummary', 'ready')
  return <SectionFailure text={useIntl().formatMessage(messages.failed)} />
}

export const AccountsSection = attach(AccountSummarySectionHeadless, AccountsSectionUi, {
  uuid: 'Vk05TrWx',
  project: 'mobile_apps',
  component: 'AccountsSection',
  headlessComponent: 'AccountSummarySectionHeadless',
  ErrorComponent: AccountsCrash,
  LoadingFallback: null,
})
