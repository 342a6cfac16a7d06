import { useIntl } from '@wisp/intl'
import { type ReactNode, useEffect, useRef } from 'react'
import showToast from '@/design-system/toast/showToast'
import { AppleWalletButton } from '@/platform/walletProvisioning'
import { useLatest } from '@/utils/useLatest'
import { addToWalletMessages as messages } from './addToWalletMessages'
import type { ProvisioningCard } from './PushProvisioning'
import { useApplePushProvisioning } from './useApplePushProvisioning'

type AppleWalletButtonWrapperProps = ProvisioningCard & {
  onSuccess: () => void
  /** Stands in for the button when the card cannot be added on this device. */
  unavailable: ReactNode
}

/** The wallet's button, which adds the card. */
export function AppleWalletButtonWrapper({ onSuccess, unavailable, ...card }: AppleWalletButtonWrapperProps) {
  const intl = useIntl()
  const { canAddCard, startProvisioning, isSuccess, isError } = useApplePushProvisioning(card)
  const latest = useLatest({ onSuccess, failed: intl.formatMessage(messages.failed) })
  const hasSucceeded = useRef(false)
  useEffect(() => {
    if (isError) showToast('error', latest.current.failed)
    if (!isSuccess || hasSucceeded.current) return
    hasSucceeded.current = true
    latest.current.onSuccess()
  }, [isSuccess, isError, latest])

  if (isSuccess) return null
  if (!canAddCard) return unavailable
  // A failure reaches the user through the state.
  return <AppleWalletButton onPress={() => void startProvisioning().catch(() => {})} />
}
