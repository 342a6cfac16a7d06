/*
 * Chooses which report to open and hands it to ChartTab along with the keys of all tabs. It also
 * puts the report's title in the navigation header, and shows an empty surface until a report is
 * selected and the preferences are ready.
 */
import { useNavigation } from 'expo-router'
import { useLayoutEffect } from 'react'
import { StyleSheet } from 'react-native'
import type { ChartTypeId } from '@/charts/kinds/ChartTypeId'
import { useAccountPreferencesReady } from '@/charts/preferences/useTimeControls'
import { Surface } from '@/design-system/classic/Surface'
import { useCurrentAccount } from '@/session/records/CurrentSessionProvider'
import type { ReportDetailEntrySource } from '../homeReportsRoute'
import { ChartTab } from './ChartTab'
import { getSelectedReportIndex, useReportTabs } from './useReportTabs'

type Props = { initialReport?: ChartTypeId | undefined; entrySource?: ReportDetailEntrySource }

export function HomeReports({ initialReport, entrySource = 'direct_or_unknown' }: Props) {
  const navigation = useNavigation()
  const { token } = useCurrentAccount()
  // Waits for the stored preferences; otherwise the default period would be requested and tracked as viewed.
  const isReady = useAccountPreferencesReady(token)
  // The summary's reports open for every account, even if they are not among its selected reports.
  const isShownAnyway = initialReport === 'gross_volume' || entrySource === 'business_summary'
  const tabs = useReportTabs(isShownAnyway ? initialReport : undefined)
  const selected = tabs[getSelectedReportIndex(tabs, initialReport)]
  const title = selected?.title

  // While no report is selected the header keeps the title it has.
  useLayoutEffect(() => {
    if (title !== undefined) navigation.setOptions({ title })
  }, [navigation, title])

  if (!selected || !isReady) {
    return <Surface style={styles.empty} />
  }
  // The key remounts ChartTab when the selected report changes, so the scrub position, refresh
  // token and current date start afresh instead of carrying over from the previous report.
  return (
    <ChartTab
      key={selected.key}
      chartType={selected.key}
      reportCharts={tabs.map(({ key }) => key)}
      entrySource={entrySource}
    />
  )
}

const styles = StyleSheet.create({ empty: { flex: 1 } })
