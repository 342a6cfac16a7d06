import { Redirect, useLocalSearchParams } from 'expo-router'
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
  if (look === 'classic') return <Redirect href="/(signedIn)/(merchant_root)/(root)/home" />
  return (
    <ActivationWrapper>
      <HomeReports
        initialReport={getInitialReport(report)}
        entrySource={getReportDetailEntrySource(entrySource)}
      />
    </ActivationWrapper>
  )
}
