/*
 * Swaps a web page for an error message after a load error or the loss of its process, and mounts
 * the page again when the message's action is pressed. Both failures run through one handler,
 * which flips the state that picks the view and then tells the caller.
 */
import { useState } from 'react'
import { WebPage } from '@/platform/webPage'
import type { WebPageError, WebPageProps } from '@/platform/webPage.types'
import { message, useIntl } from '@wisp/intl'
import { MessageScreen } from './MessageScreen'

const failed = message({
  id: 'tillbook_app.components.webPage.failed',
  defaultMessage: 'This page could not be loaded',
})

/**
 * `onProcessGone` is taken out because callers hear of a lost process through `onError`, with the
 * code `process_gone`.
 */
type Props = Omit<WebPageProps, 'onError' | 'onProcessGone'> & {
  onError?: (error: WebPageError) => void
  /** The page starts to load again. */
  onRetry?: () => void
}

/** A web page that, when it fails to load, is replaced by a message with "Try again". */
export function WebPageWithRetry({ onError, onRetry, ...page }: Props) {
  const intl = useIntl()
  const [hasFailed, setHasFailed] = useState(false)
  const fail = (error: WebPageError) => {
    setHasFailed(true)
    onError?.(error)
    return true
  }
  if (hasFailed) {
    return (
      <MessageScreen
        type="error"
        title={intl.formatMessage(failed)}
        onActionPressed={() => {
          // The message had replaced the page in the tree, so clearing the flag mounts a new
          // `WebPage` with the current props.
          setHasFailed(false)
          onRetry?.()
        }}
      />
    )
  }
  return (
    <WebPage
      {...page}
      onError={fail}
      onProcessGone={() => void fail({ code: 'process_gone', url: page.url })}
    />
  )
}
