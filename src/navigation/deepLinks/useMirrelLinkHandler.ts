import { useCallback } from 'react'
import { TillbookUrls } from '@/transport/http/TillbookUrls'
import { isOpenableUrl } from '@/utils/urls'
import { useOpenUrl } from '../useOpenUrl'
import { dispatch } from './deepLinkIntentStore'
import { parseDeepLink } from './parseDeepLink'
import { isBarePath, toFullUrl } from './urlDiagnostics'

/** Whether the target is a path, an app link or a link into the web Tillbook. */
export function isTillbookWebUrl(target: string): boolean {
  if (isBarePath(target)) return true
  if (!URL.canParse(target)) return false
  const url = new URL(target)
  return url.protocol === 'zorvak:' || TillbookUrls.isTillbookOrigin(url)
}

/**
 * Opens a link in server-provided text (an assistant's answer, a notice): in the app if it has that screen, otherwise
 * outside. Such text may quote strangers, so only harmless schemes leave the app.
 */
export function useMirrelLinkHandler(): (target: string | null | undefined) => void {
  const { openUrlExternal } = useOpenUrl()
  // Memoized: it is passed to every rendered block of an answer.
  return useCallback(
    (target) => {
      if (!target) return
      const link = isTillbookWebUrl(target) ? parseDeepLink(target) : undefined
      if (link?.targetPath.listPath) return dispatch({ type: 'DEEP_LINK_RECEIVED', link })
      const url = toFullUrl(target)
      if (isOpenableUrl(url)) openUrlExternal(url).catch(() => undefined)
    },
    [openUrlExternal],
  )
}
