/*
 * Builds the report tabs from the account's included charts and finds the selected one's index.
 */
import type { ChartTypeId } from '@/charts/kinds/ChartTypeId'
import { findChartType } from '@/charts/kinds/chartTypes'
import { useIncludedCharts } from '@/charts/preferences/useIncludedCharts'
import { useIntl } from '@wisp/intl'

export type ReportTab = { key: ChartTypeId; title: string }

/** The account's reports in their saved order, plus `extraReport` if it is not among them. */
export function useReportTabs(extraReport?: ChartTypeId): readonly ReportTab[] {
  const intl = useIntl()
  const included = useIncludedCharts()
  // The extra report is appended last, and not if it is already included, so it adds no duplicate
  // key.
  const keys = extraReport && !included.includes(extraReport) ? [...included, extraReport] : included
  return keys.map((key) => {
    const label = findChartType(key)?.label
    return { key, title: label ? intl.formatMessage(label) : key }
  })
}

/**
 * An undefined or unknown key falls back to 0. An empty list gives 0 too, so the index does not
 * prove that a tab exists.
 */
export const getSelectedReportIndex = (tabs: readonly ReportTab[], key: ChartTypeId | undefined): number =>
  Math.max(
    0,
    tabs.findIndex((tab) => tab.key === key),
  )
