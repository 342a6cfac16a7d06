import { notificationAsync, NotificationFeedbackType } from 'expo-haptics'
import { useCallback } from 'react'
import { message, useIntl } from '@wisp/intl'
import showToast from '@/design-system/toast/showToast'
import { AppLogger } from '@/observability/AppLogger'
import copyTextToClipboard from '@/platform/copyTextToClipboard'
import { shouldShowInAppCopyToast } from './shouldShowInAppCopyToast'

export type CopyOptions = {
  /** Of the toast that confirms the copy. */
  message?: string
  /** Card and account numbers: the system keeps them out of previews. */
  sensitive?: boolean
}

const copied = message({
  id: 'tillbook_app.components.cardDetailRow.copiedToClipboard',
  defaultMessage: 'Text copied to clipboard',
})

/** Gives a function that copies a text and confirms it once the clipboard has it. */
export function useCopyToClipboard(options: string | CopyOptions = {}) {
  const intl = useIntl()
  const { message: text, sensitive = false } = typeof options === 'string' ? { message: options } : options
  const confirmation = text || intl.formatMessage(copied)

  // Rows keep the function in handlers of their own: it changes only with what it does.
  return useCallback(
    async (value: string) => {
      try {
        await copyTextToClipboard(value, { sensitive })
      } catch (error) {
        AppLogger.error('[Clipboard] Copying failed', { error })
        return
      }
      notificationAsync(NotificationFeedbackType.Success).catch(() => undefined)
      if (shouldShowInAppCopyToast()) showToast('success', confirmation)
    },
    [confirmation, sensitive],
  )
}
