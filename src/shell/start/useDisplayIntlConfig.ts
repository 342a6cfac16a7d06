import { useEffect, useState } from 'react'
import { getIntlConfig } from '@/intl/getIntlConfig'
import { AppLogger } from '@/observability/AppLogger'
import type { IntlConfig } from '@wisp/intl'
import { defaultConfig } from '@wisp/intl/config/defaultConfig'

/** Null until a first configuration has loaded; from then on the last one stays while the next is on its way. */
export function useDisplayIntlConfig(timeZone: string): IntlConfig | null {
  const [config, setConfig] = useState<IntlConfig | null>(null)
  useEffect(() => {
    let isLatest = true
    getIntlConfig(timeZone).then(
      (loaded) => isLatest && setConfig(loaded),
      (error: unknown) => {
        AppLogger.error('[WispProviders] Failed to load intl configuration', error)
        // Dates in the wrong zone are worse than texts in the wrong language.
        if (isLatest) setConfig((last) => ({ ...(last ?? defaultConfig), timeZone }))
      },
    )
    return () => {
      isLatest = false
    }
  }, [timeZone])
  return config
}
