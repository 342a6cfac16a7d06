import { createContext, type ReactNode, useContext, useMemo, useState } from 'react'

export type RecentActivityTab = 'payouts' | 'financial_account'

type RecentActivityTabState = {
  activeTab: RecentActivityTab
  setActiveTab: (tab: RecentActivityTab) => void
}

const RecentActivityTabContext = createContext<RecentActivityTabState | null>(null)

/** Keeps the selected kind of activity while the user navigates within the balances tab. */
export function RecentActivityTabProvider({ children }: { children?: ReactNode }) {
  const [activeTab, setActiveTab] = useState<RecentActivityTab>('payouts')
  // Memoized so that consumers re-render only when the selection changes.
  const state = useMemo(() => ({ activeTab, setActiveTab }), [activeTab])
  return <RecentActivityTabContext value={state}>{children}</RecentActivityTabContext>
}

export function useRecentActivityTabContext(): RecentActivityTabState {
  const state = useContext(RecentActivityTabContext)
  if (!state) {
    throw new Error('useRecentActivityTabContext must be used within a RecentActivityTabProvider')
  }
  return state
}
