/*
 * Gives the report editor its two lists and its three edits. Adding and removing pass through a
 * pending list that runs ahead of the store, so the total sent to analytics fits the tap even
 * while earlier writes are unfinished. Moving works from the rendered list instead. Rejected
 * writes end in the log and do not reach the caller.
 */
import { useInsertionEffect, useState } from 'react'
import { useAnalytics } from '@/analytics/useAnalytics'
import type { ChartTypeId } from '@/charts/kinds/ChartTypeId'
import {
  addIncludedChart,
  removeIncludedChart,
  reorderIncludedCharts,
} from '@/charts/preferences/changeIncludedCharts'
import { useIncludedCharts, useUnincludedCharts } from '@/charts/preferences/useIncludedCharts'
import { AppLogger } from '@/observability/AppLogger'
import { moveItem } from '@/ui/kit/reorder/moveItem'
import { trackChartReordered, trackChartToggled } from '@/ui/screen/Charts/analytics/chartEvents'
import { useIntl } from '@wisp/intl'

type Charts = readonly ChartTypeId[]

/** An optimistic copy of the list, updated before each write finishes, so that quick taps are counted in order. */
function createPendingList() {
  let list: Charts = []
  return {
    reset: (included: Charts) => {
      list = included
    },
    /** Resolves to the new length of the list, or null if nothing changed. */
    change: async (
      change: (list: Charts) => Charts,
      write: () => Promise<boolean>,
    ): Promise<number | null> => {
      // Everything up to the write runs synchronously, so a second tap already sees the first
      // one's change: from one report, two quick additions give lengths 2 and 3.
      const before = list
      const changed = change(list)
      list = changed
      if (await write()) return changed.length
      // Rolls back only if no later change or reset has replaced the list during the write.
      if (list === changed) list = before
      return null
    },
  }
}

const logFailure = (error: unknown) => AppLogger.error('[Charts] Failed to store the chosen reports', error)

/** The account's reports and the actions that edit them. Each change is saved and tracked immediately. */
export function useReportEditing() {
  const intl = useIntl()
  const analytics = useAnalytics()
  const included = useIncludedCharts()
  const titleOf = ({ label }: { label: Parameters<typeof intl.formatMessage>[0] }) =>
    intl.formatMessage(label)
  // Copied first, because sort works in place and would reorder the hook's own array.
  const available = [...useUnincludedCharts()].sort((one, other) =>
    titleOf(one).localeCompare(titleOf(other), intl.locale),
  )
  const [pending] = useState(createPendingList)
  // With no dependency list this runs on each commit, and so brings the pending list back to what
  // was just rendered.
  useInsertionEffect(() => pending.reset(included))

  const add = async (chart: ChartTypeId) => {
    // A chart that is already there returns the same array, so a repeated tap cannot list it
    // twice.
    const append = (list: Charts) => (list.includes(chart) ? list : [...list, chart])
    const total = await pending.change(append, () => addIncludedChart(chart))
    // A new report goes last, so with a total of 4 its position is 3.
    if (total !== null) trackChartToggled(analytics, chart, true, total, total - 1)
  }
  const remove = async (chart: ChartTypeId) => {
    const drop = (list: Charts) => list.filter((id) => id !== chart)
    const total = await pending.change(drop, () => removeIncludedChart(chart))
    if (total !== null) trackChartToggled(analytics, chart, false, total)
  }
  const move = (from: number, to: number) => {
    reorderIncludedCharts(moveItem(included, from, to)).catch(logFailure)
    const chart = included[from]
    if (chart && from !== to) trackChartReordered(analytics, chart, from, to, included.length)
  }
  return {
    included,
    available,
    add: (chart: ChartTypeId) => void add(chart).catch(logFailure),
    remove: (chart: ChartTypeId) => void remove(chart).catch(logFailure),
    move,
  }
}
