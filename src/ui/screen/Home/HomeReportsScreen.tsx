/*
 * Chooses what the reports route shows according to the look: nothing, a redirect to home, or the
 * reports inside the activation wrapper. The route parameters are converted by two helpers before
 * they reach `HomeReports`.
 */
import { MERCHANT_HOME_PATH } from '@/navigation/homeHref'
import { RedirectTo } from '@/navigation/RedirectTo'
import { useRouteParams } from '@/navigation/useRouteParams'
import { useKnownLook } from '@/session/access/useNewUI'
import { ActivationWrapper } from '@/ui/screen/Activation/ActivationWrapper'
import { getInitialReport, getReportDetailEntrySource } from './homeReportsRoute'
import { HomeReports } from './reports/HomeReports'

export function HomeReportsScreen() {
  const { report, entrySource } = useRouteParams('/home/reports')
  const look = useKnownLook()
  // Until the look is known, redirecting could send a user of the new look away by mistake.
  if (!look) return null
  // The classic look has no reports screen: its home shows the full charts.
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
