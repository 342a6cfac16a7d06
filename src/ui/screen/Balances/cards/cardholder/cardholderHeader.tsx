import type { NativeStackNavigationOptions } from 'expo-router'
import { HeaderAccountButton } from '@/ui/headers/HeaderAccountButton'
import { RootTabBackButton2026 } from '@/ui/headers/RootTabBackButton2026'
import { message } from '@wisp/intl'
import { CardholderHomeHeader } from './CardholderHomeHeader'

export const cardholderHomeTitle = message({
  id: 'tillbook_app.cardholder.home.title',
  defaultMessage: 'My cards',
})

/** The header's start: the way back to the list of cards where there is one, otherwise the account. */
export const getCardholderHeaderOptions = (
  look: 'classic' | '2026',
  onBack?: () => void,
): NativeStackNavigationOptions => ({
  headerLeft: () => (onBack ? <RootTabBackButton2026 onPress={onBack} /> : <HeaderAccountButton />),
  header:
    look === '2026'
      ? ({ options }) => <CardholderHomeHeader title={options.title ?? ''} onBack={onBack} />
      : undefined,
})
