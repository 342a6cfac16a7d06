/*
 * Builds the navigation options that the root-tab stacks share, from the theme, the account's
 * activation and the `newUI` flag. In the classic look the hook returns one plain options object.
 * In the new look it returns a function of the route, which adds a custom header for the routes in
 * `ROOT_TAB_DETAIL_ROUTES`. That header reads its title and its right-hand element from the
 * screen's options, so the create menu is defined once for both looks.
 */
import type { NativeStackHeaderProps, NativeStackNavigationOptions } from 'expo-router'
import { Platform, StyleSheet, View } from 'react-native'
import { wispColor } from '@/design-system/classic/wispColor'
import { DSMenu } from '@/design-system/menu/DSMenu'
import type { MenuItem } from '@/design-system/menu/MenuItem'
import { spacing } from '@/design-system/theme/spacing'
import { useTheme } from '@/design-system/theme/useTheme'
import { TYPOGRAPHY } from '@/design-system/tokens2026/constants'
import { headerTitleFont } from '@/navigation/headerTitleFont'
import { useIsAccountActivated } from '@/session/access/accountPredicates'
import { AnimatedAddCircleIcon } from '@/ui/headers/AnimatedAddCircleIcon'
import { rootHeaderMessages } from '@/ui/headers/rootHeaderMessages'
import { RootTabDetailHeader2026 } from '@/ui/headers/RootTabDetailHeader2026'
import { useIntl } from '@wisp/intl'
import { ROOT_TAB_DETAIL_ROUTES } from './ROOT_TAB_DETAIL_ROUTES'

type RootTabScreenOptions = { newUI?: boolean; createMenuItems: readonly MenuItem[] }

/**
 * A title component that renders null. Leaving `headerTitle` out would not do, because the
 * navigator then falls back to the screen's title or the route's name.
 */
const drawNothing = () => null

/** The options that all screens of the root-tab stacks share: their colours, and the create menu on the right. */
export function useRootTabScreenOptions({ newUI = false, createMenuItems }: RootTabScreenOptions) {
  const { isDark } = useTheme()
  const isActivated = useIsAccountActivated()
  // Used for both header and content, so that with the header shadow off the two read as one
  // surface.
  const backgroundColor = wispColor('color.background.surface', isDark)

  const options: NativeStackNavigationOptions = {
    // Before activation the screens show only the activation prompt, so the header stays empty.
    ...(!isActivated && { headerTitle: drawNothing }),
    headerTitleStyle: {
      ...(newUI ? TYPOGRAPHY.headingSemiBold : headerTitleFont),
      color: wispColor('color.text', isDark),
    },
    headerStyle: { backgroundColor },
    headerShadowVisible: false,
    contentStyle: { backgroundColor },
    // Always a function, even before activation, when it renders null. `DetailHeader` calls this
    // same function, so it must not depend on the native header.
    headerRight: () => (isActivated ? <CreateMenu items={createMenuItems} /> : null),
  }

  if (!newUI) return options
  // A stack takes either an object or a function of the route as its `screenOptions`, so both
  // results can be passed on as they are.
  return ({ route }: { route: { name: string } }): NativeStackNavigationOptions =>
    ROOT_TAB_DETAIL_ROUTES.has(route.name)
      ? { ...options, header: (props) => <DetailHeader {...props} /> }
      : options
}

function CreateMenu({ items }: { items: readonly MenuItem[] }) {
  const intl = useIntl()
  return (
    <DSMenu
      items={items}
      anchorOffset={spacing(1)}
      triggerStyle={styles.trigger}
      accessibilityLabel={intl.formatMessage(rootHeaderMessages.create)}
    >
      {(isOpen) => (
        <View style={styles.glyph}>
          <AnimatedAddCircleIcon activated={isOpen} />
        </View>
      )}
    </DSMenu>
  )
}

/**
 * `back` is undefined on the first screen of a stack. `onBack` is then undefined too, and
 * `canGoBack` is false.
 */
function DetailHeader({ back, navigation, options }: NativeStackHeaderProps) {
  // Checked again because this header takes `options.title` and never looks at the `headerTitle`
  // that blanks the native one.
  const isActivated = useIsAccountActivated()
  return (
    <RootTabDetailHeader2026
      title={isActivated ? (options.title ?? '') : ''}
      onBack={back && (() => navigation.goBack())}
      rightAccessory={options.headerRight?.({
        ...(options.headerTintColor !== undefined && { tintColor: options.headerTintColor }),
        canGoBack: back !== undefined,
      })}
    />
  )
}

const styles = StyleSheet.create({
  // On a phone the native header already insets its content.
  trigger: { alignSelf: 'center', ...Platform.select({ web: { marginEnd: spacing(1) } }) },
  glyph: { padding: spacing(1) },
})
