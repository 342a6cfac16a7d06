import { useLocalSearchParams } from 'expo-router'
import { MERCHANT_HOME_PATH } from '@/navigation/homeHref'
import { RedirectTo } from '@/navigation/RedirectTo'
import { useKnownLook } from '@/session/access/useNewUI'
import { ActivationWrapper } from '@/ui/screen/Activation/ActivationWrapper'
import { getInitialReport, getReportDetailEntrySource } from './homeReportsRoute'
import { HomeReports } from './reports/HomeReports'

type Params = { report?: string | string[]; entrySource?: string | string[] }

export function HomeReportsScreen() {
  const { report, entrySource } = useLocalSearchParams<Params>()
  const look = useKnownLook()
  if (!look) return null
  // The classic home shows its charts whole.
  if (look === 'classic') return <RedirectTo path={MERCHANT_HOME_PATH} />
  return (
    <ActivationWrapper>
      <HomeReports
        initialReport={getInitialReport(report)}
        entrySource={getReportDetailEntrySource(entrySource)}
      />
    </ActivationWrapper>
  )
}
