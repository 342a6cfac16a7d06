/*
 * Sets up the navigation stack for someone who only holds cards, with the card home as its one
 * screen. The header depends on the look, so a loading screen stands in until the look is known.
 */
import { useContext } from 'react'
import { SafeAreaInsetsContext } from 'react-native-safe-area-context'
import { useSurfaceColor } from '@/design-system/classic/Surface'
import LumoStack from '@/navigation/LumoStack'
import { useKnownLook } from '@/session/access/useNewUI'
import { LoadingScreen } from '@/ui/kit/LoadingScreen'
import { useIntl } from '@wisp/intl'
import { cardholderHomeTitle, getCardholderHeaderOptions } from './cardholderHeader'

/** The root layout for users who are only cardholders of the business. */
export function CardholderRootLayout() {
  const intl = useIntl()
  const look = useKnownLook()
  const surfaceColor = useSurfaceColor()
  // Read from the context because useSafeAreaInsets throws when there is no provider; here the
  // bottom padding just becomes 0.
  const insets = useContext(SafeAreaInsetsContext)
  const contentStyle = {
    backgroundColor: surfaceColor,
    paddingBottom: insets?.bottom ?? 0,
  }
  if (!look) return <LoadingScreen />
  return (
    <LumoStack initialRouteName="cards/index" screenOptions={{ headerShadowVisible: false, contentStyle }}>
      <LumoStack.Screen
        name="cards/index"
        options={{
          title: intl.formatMessage(cardholderHomeTitle),
          ...getCardholderHeaderOptions(look),
        }}
      />
    </LumoStack>
  )
}
