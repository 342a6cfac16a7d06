/*
 * Shows why a check scan failed, from the route's error code and a message left in the store.
 */
import { useEffect, useState } from 'react'
import { useFlow } from '@/navigation/useFlow'
import { useRouteParams } from '@/navigation/useRouteParams'
import { checkScanStore } from '@/ui/records/check/checkScanStore'
import { CheckScanFailureScreen } from '@/ui/screen/CheckScan/CheckScanFailureScreen'

export default function CheckScanFailureRoute() {
  const { errorCode } = useRouteParams('/checkScan/failure')
  // Read once into state, because the effect below consumes the message and a later render could
  // not read it again.
  const [errorMessage] = useState(() => checkScanStore.getState().terminalFailureMessage ?? undefined)
  useEffect(() => void checkScanStore.consumeTerminalFailureMessage(), [])
  return (
    <CheckScanFailureScreen errorCode={errorCode} errorMessage={errorMessage} onClose={useFlow().close} />
  )
}
