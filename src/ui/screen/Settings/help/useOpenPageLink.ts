import { useOpenUrl } from '@/navigation/useOpenUrl'
import { AppLogger } from '@/observability/AppLogger'
import { getSafeUrlMetadata } from '@/transport/http/getSafeUrlMetadata'
import { isOpenableUrl } from '@/utils/urls'

/** Returns a function that opens a web page's link outside the app, unless its scheme could control another app. */
export function useOpenPageLink(logTag: string): (url: string) => void {
  const { openUrlExternal } = useOpenUrl()
  return (url) => {
    const warn = (text: string) => AppLogger.warn(`${logTag} ${text}`, getSafeUrlMetadata(url))
    if (isOpenableUrl(url)) openUrlExternal(url).catch(() => warn('Failed to open a link'))
    else warn('Refusing to open a link')
  }
}
