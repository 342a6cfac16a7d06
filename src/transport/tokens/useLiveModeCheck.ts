import { useEffect } from 'react'
import { useReports } from '@/observability/useReports'
import { ensureCorrectLiveMode } from './ensureCorrectLiveMode'
import type { TokenArguments } from './useToken'

/** Checks once per scope, not on each render. */
export function useLiveModeCheck({ id, liveMode, skip }: TokenArguments): void {
  const { warning } = useReports()
  useEffect(() => {
    if (!skip) ensureCorrectLiveMode(warning, id, liveMode)
  }, [warning, id, liveMode, skip])
}
