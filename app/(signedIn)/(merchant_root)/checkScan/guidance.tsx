/*
 * Shows the guidance before a scan, passes on the `source` from the route and lets closing end the
 * flow.
 */
import { useFlow } from '@/navigation/useFlow'
import { useRouteParams } from '@/navigation/useRouteParams'
import { CheckScanGuidanceScreen } from '@/ui/screen/CheckScan/CheckScanGuidanceScreen'

export default function GuidanceRoute() {
  const { source } = useRouteParams('/checkScan/guidance')
  return <CheckScanGuidanceScreen source={source} onClose={useFlow().close} />
}
