import { closeFlow } from '@/navigation/closeFlow'
import { CaptureCheckScreen } from '@/ui/screen/CheckScan/CaptureCheckScreen'

export default function CaptureCheckRoute() {
  return <CaptureCheckScreen onClose={closeFlow} />
}
