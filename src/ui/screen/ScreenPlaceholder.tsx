/*
 * Fills a route with its title and a short notice, and sets the header to match. Whether the
 * header gets a close action depends on where the screen sits among the navigators, which is found
 * by walking up from the current one.
 */
import { useNavigation } from 'expo-router'
import type { NavigationProp, ParamListBase } from 'expo-router/react-navigation'
import { StyleSheet, View } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { wispColor } from '@/design-system/classic/wispColor'
import { spacing } from '@/design-system/theme/spacing'
import { useTheme } from '@/design-system/theme/useTheme'
import { useNavigationOptions } from '@/navigation/useNavigationOptions'
import { useRouterSafeModalDismiss } from '@/navigation/useRouterSafeModalDismiss'

/** What lies over the tabs has to offer a way back to them. */
function isInFlow(navigation: NavigationProp<ParamListBase>): boolean {
  const parent = navigation.getParent()
  // A tab navigator at any level ends the walk with false, so a stack inside a tab gets no close
  // action even if it can go back.
  if (navigation.getState()?.type === 'tab') return false
  // With no tabs met on the way to the root the answer is true, provided that each parent can go
  // back.
  return parent ? parent.canGoBack() && isInFlow(parent) : true
}

/** Keeps the place of a screen that is still to come. */
export function ScreenPlaceholder({ title }: { title: string }) {
  const { isDark } = useTheme()
  const close = useRouterSafeModalDismiss()
  const navigation = useNavigation<NavigationProp<ParamListBase>>()
  useNavigationOptions({ title, onClose: isInFlow(navigation) ? close : undefined })
  return (
    <View style={[styles.screen, { backgroundColor: wispColor('color.background.surface', isDark) }]}>
      <LumoText accessibilityRole="header" typography="heading.medium" color="color.text.emphasized">
        {title}
      </LumoText>
      <LumoText typography="body.medium" color="color.text.subdued">
        Coming soon
      </LumoText>
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: spacing(1), padding: spacing(3) },
})
