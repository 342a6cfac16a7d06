import { useIntl } from '@wisp/intl'
import { useLayoutEffect, useState } from 'react'
import { DSSegmentedControl } from '@/design-system/choice/DSSegmentedControl'
import { SegmentedControl } from '@/ui/kit/SegmentedControl'
import { activityMessages as messages } from './activityMessages'
import { type RecentActivityTab, useRecentActivityTabContext } from './RecentActivityTabProvider'

type ActivityKinds = { hasPayouts: boolean; hasFinancialAccountActivity: boolean; hasActivity: boolean }

type TransactionLists = { hasTransactionsSearchList: boolean; hasVLFATransactionsList: boolean }

export function chooseActivityList(kinds: ActivityKinds & TransactionLists, showPayouts: boolean) {
  // The transactions of a payments account include its payouts.
  if (kinds.hasVLFATransactionsList) return 'transactions'
  if (kinds.hasTransactionsSearchList && !(showPayouts && kinds.hasPayouts)) return 'transactions'
  return showPayouts ? 'payouts' : 'flows'
}

/**
 * Which kind of activity to show, and the toggle for a business that has both. The choice is shared within the balances
 * tab; `initialTab` sets it once per mount. The toggle has no margins of its own.
 */
export function useRecentActivityTab(
  { hasPayouts, hasFinancialAccountActivity, hasActivity }: ActivityKinds,
  initialTab?: RecentActivityTab,
  variant: 'classic' | 'new' = 'classic',
) {
  const intl = useIntl()
  const { activeTab: sharedTab, setActiveTab } = useRecentActivityTabContext()
  const [isApplied, setIsApplied] = useState(false)
  const tabToApply = isApplied ? undefined : initialTab
  useLayoutEffect(() => {
    if (!tabToApply) return
    // oxlint-disable-next-line react/set-state-in-effect
    setIsApplied(true)
    setActiveTab(tabToApply)
  }, [tabToApply, setActiveTab])

  const hasBoth = hasPayouts && hasFinancialAccountActivity
  const onlyTab = hasFinancialAccountActivity ? 'financial_account' : 'payouts'
  // Already in the first render, or the other tab's list would mount and send its request.
  const activeTab: RecentActivityTab = hasBoth ? (tabToApply ?? sharedTab) : onlyTab
  const options = [
    {
      key: 'payouts',
      label: intl.formatMessage(variant === 'new' ? messages.newPayoutsTab : messages.payoutsTab),
    },
    { key: 'financial_account', label: intl.formatMessage(messages.financialAccountTab) },
  ] as const
  const Toggle = variant === 'new' ? DSSegmentedControl : SegmentedControl
  return {
    activeTab,
    setActiveTab,
    showPayouts: activeTab === 'payouts',
    recentActivityToggle: hasBoth ? (
      <Toggle options={options} selectedKey={activeTab} onSelect={setActiveTab} />
    ) : null,
    hasActivity,
  }
}
