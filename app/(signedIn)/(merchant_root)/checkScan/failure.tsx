import { useEffect, useState } from 'react'
import { useFlow } from '@/navigation/useFlow'
import { useRouteParams } from '@/navigation/useRouteParams'
import { CheckScanFailureScreen } from '@/ui/screen/CheckScan/CheckScanFailureScreen'
import { checkScanStore } from '@/ui/screen/CheckScan/checkScanStore'

export default function CheckScanFailureRoute() {
  const { errorCode } = useRouteParams('/checkScan/failure')
  const [errorMessage] = useState(() => checkScanStore.getState().terminalFailureMessage ?? undefined)
  useEffect(() => void checkScanStore.consumeTerminalFailureMessage(), [])
  return (
    <CheckScanFailureScreen errorCode={errorCode} errorMessage={errorMessage} onClose={useFlow().close} />
  )
}
