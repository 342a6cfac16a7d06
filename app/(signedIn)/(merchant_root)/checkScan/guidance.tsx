import { closeFlow } from '@/navigation/closeFlow'
import { useRouteParams } from '@/navigation/useRouteParams'
import { CheckScanGuidanceScreen } from '@/ui/screen/CheckScan/CheckScanGuidanceScreen'

export default function GuidanceRoute() {
  const { source } = useRouteParams('/checkScan/guidance')
  return <CheckScanGuidanceScreen source={source} onClose={closeFlow} />
}
