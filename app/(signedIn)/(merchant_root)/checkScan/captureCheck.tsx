import { CaptureCheckScreen } from '@/ui/screen/CheckScan/CaptureCheckScreen'

export default function CaptureCheckRoute() {
  return <CaptureCheckScreen />
}
