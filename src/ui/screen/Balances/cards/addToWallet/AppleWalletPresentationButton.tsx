import { useFocusEffect } from 'expo-router'
import { useCallback, useState } from 'react'
import { AppleWalletButton, ApplePushProvisioning } from '@/platform/walletProvisioning'

type Props = {
  /** Empty for a card that was never in a wallet. */
  primaryAccountIdentifier: string
  onPress: () => void
}

/** The wallet's button, on a device that can add the card. */
export function AppleWalletPresentationButton({ primaryAccountIdentifier, onPress }: Props) {
  const [canAddCard, setCanAddCard] = useState(() =>
    ApplePushProvisioning.canAddCard(primaryAccountIdentifier),
  )
  // The card may have been added since this screen was last shown.
  useFocusEffect(
    useCallback(
      () => setCanAddCard(ApplePushProvisioning.canAddCard(primaryAccountIdentifier)),
      [primaryAccountIdentifier],
    ),
  )
  return canAddCard ? <AppleWalletButton onPress={onPress} /> : null
}
