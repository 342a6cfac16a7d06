import { useEffect, useState } from 'react'
import { AppLogger } from '@/observability/AppLogger'
import type { IntlConfig } from '@wisp/intl'
import { defaultConfig } from '@wisp/intl/config/defaultConfig'
import { getIntlConfig } from './getIntlConfig'

/** Null until the first config has loaded; after that, the previous one is kept while the next loads. */
export function useDisplayIntlConfig(timeZone: string): IntlConfig | null {
  const [config, setConfig] = useState<IntlConfig | null>(null)
  useEffect(() => {
    let isLatest = true
    getIntlConfig(timeZone).then(
      (loaded) => isLatest && setConfig(loaded),
      (error: unknown) => {
        AppLogger.error('[WispProviders] Failed to load intl configuration', error)
        // Still apply the time zone: wrong dates are worse than texts in the wrong language.
        if (isLatest) setConfig((last) => ({ ...(last ?? defaultConfig), timeZone }))
      },
    )
    return () => {
      isLatest = false
    }
  }, [timeZone])
  return config
}
