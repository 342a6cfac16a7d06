import { notificationAsync, NotificationFeedbackType } from 'expo-haptics'
import { useCallback } from 'react'
import { message, useIntl } from '@wisp/intl'
import showToast from '@/design-system/toast/showToast'
import { AppLogger } from '@/observability/AppLogger'
import copyTextToClipboard from '@/platform/copyTextToClipboard'
import { shouldShowInAppCopyToast } from './shouldShowInAppCopyToast'

export type CopyOptions = {
  /** The text of the confirmation toast. */
  message?: string
  /** Card and account numbers: the system keeps them out of previews. */
  sensitive?: boolean
}

const copied = message({
  id: 'tillbook_app.components.cardDetailRow.copiedToClipboard',
  defaultMessage: 'Text copied to clipboard',
})

/** Returns a function that copies a text and confirms on success. It never rejects: a failure is only logged. */
export function useCopyToClipboard(options: string | CopyOptions = {}) {
  const intl = useIntl()
  const { message: text, sensitive = false } = typeof options === 'string' ? { message: options } : options

  // Stable identity: rows use this function in their own handlers.
  return useCallback(
    async (value: string) => {
      try {
        await copyTextToClipboard(value, { sensitive })
      } catch (error) {
        AppLogger.error('[Clipboard] Copying failed', { error })
        return
      }
      notificationAsync(NotificationFeedbackType.Success).catch(() => undefined)
      if (shouldShowInAppCopyToast()) showToast('success', text || intl.formatMessage(copied))
    },
    [intl, text, sensitive],
  )
}
