import { useEffect, useRef } from 'react'
import { AppLogger } from '@/observability/AppLogger'
import { useRouterSafeModalDismiss } from './useRouterSafeModalDismiss'

/**
 * For a screen of a flow whose parameters are invalid: logs the message once and closes the whole flow, since the step
 * beneath may be the one that has just paid. The caller renders nothing meanwhile.
 */
export function useReportAndDismissInvalidParams({
  isValid,
  message,
  error,
}: {
  isValid: boolean
  message: string
  /** The validation error, for the log. */
  error?: unknown
}): void {
  const dismiss = useRouterSafeModalDismiss()
  const isReported = useRef(false)
  useEffect(() => {
    if (isValid || isReported.current) return
    isReported.current = true
    AppLogger.error(message, ...(error ? [error] : []))
    dismiss()
  }, [isValid, message, error, dismiss])
}
