/*
 * Builds a stack whose one declared screen is the cardholder's home. The theme's surface colour
 * and the bottom inset go into the content style that the stack hands to its screens. In the new
 * look CardholderHomeHeader replaces the stack's own header and takes its title from the screen's
 * options.
 */
import { useContext } from 'react'
import { SafeAreaInsetsContext } from 'react-native-safe-area-context'
import { wispColor } from '@/design-system/classic/wispColor'
import { useTheme } from '@/design-system/theme/useTheme'
import LumoStack from '@/navigation/LumoStack'
import { useNewUI } from '@/session/access/useNewUI'
import { HeaderAccountButton } from '@/shell/headers/HeaderAccountButton'
import { message, useIntl } from '@wisp/intl'
import { CardholderHomeHeader } from './CardholderHomeHeader'

const title = message({ id: 'tillbook_app.cardholder.home.title', defaultMessage: 'My cards' })

/** All there is for people who only hold a card of the business. */
export function CardholderRootLayout() {
  const intl = useIntl()
  const newUI = useNewUI()
  const { isDark } = useTheme()
  // The context is read directly because it is null without a provider, where useSafeAreaInsets
  // would throw; the padding is then 0.
  const insets = useContext(SafeAreaInsetsContext)
  const contentStyle = {
    backgroundColor: wispColor('color.background.surface', isDark),
    paddingBottom: insets?.bottom ?? 0,
  }
  return (
    <LumoStack initialRouteName="cards/index" screenOptions={{ headerShadowVisible: false, contentStyle }}>
      <LumoStack.Screen
        name="cards/index"
        options={{
          title: intl.formatMessage(title),
          // This button belongs to the stack's own header; CardholderHomeHeader is handed the
          // title and nothing else.
          headerLeft: () => <HeaderAccountButton />,
          ...(newUI && { header: ({ options }) => <CardholderHomeHeader title={options.title ?? ''} /> }),
        }}
      />
    </LumoStack>
  )
}
