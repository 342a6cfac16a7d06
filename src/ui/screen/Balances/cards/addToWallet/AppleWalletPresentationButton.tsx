import { useFocusEffect } from 'expo-router'
import { useCallback, useState } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import { AppleWalletButton, ApplePushProvisioning } from '@/platform/walletProvisioning'

type Props = {
  /** Empty for a card that was never in a wallet. */
  primaryAccountIdentifier: string
  onPress: () => void
  style?: StyleProp<ViewStyle>
}

/** The wallet's button, on a device that can add the card. */
export function AppleWalletPresentationButton({ primaryAccountIdentifier, onPress, style }: Props) {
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
  return canAddCard ? <AppleWalletButton onPress={onPress} style={style} /> : null
}
