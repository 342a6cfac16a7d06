import { useNavigation } from 'expo-router'
import { type NavigationProp, type ParamListBase, useRoute } from 'expo-router/react-navigation'
import { StyleSheet } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { Surface } from '@/design-system/classic/Surface'
import { spacing } from '@/design-system/theme/spacing'
import { useNavigationOptions } from '@/navigation/useNavigationOptions'
import { useRouterSafeModalDismiss } from '@/navigation/useRouterSafeModalDismiss'

/** Whether the screen is in a flow presented over the tabs, which needs a close button. */
function isInFlow(navigation: NavigationProp<ParamListBase>): boolean {
  const { type, routes, index } = navigation.getState() ?? {}
  if (type === 'tab' || routes?.[index ?? 0]?.name === '(cardholder_root)') return false
  const parent = navigation.getParent()
  return !parent || isInFlow(parent)
}

/** A placeholder for a screen that is not built yet. */
export function ScreenPlaceholder({ title }: { title: string }) {
  const isFlow = isInFlow(useNavigation<NavigationProp<ParamListBase>>())
  // A tab's first screen gets its title from the tab, and may show this placeholder on only one of its pages.
  const isTabRoot = useRoute().name === 'index' && !isFlow
  return (
    <Surface style={styles.screen}>
      {!isTabRoot && <PlaceholderHeader title={title} isFlow={isFlow} />}
      <LumoText accessibilityRole="header" typography="heading.medium" color="color.text.emphasized">
        {title}
      </LumoText>
      <LumoText typography="body.medium" color="color.text.subdued">
        Coming soon
      </LumoText>
    </Surface>
  )
}

function PlaceholderHeader({ title, isFlow }: { title: string; isFlow: boolean }) {
  const close = useRouterSafeModalDismiss()
  useNavigationOptions({ title, onClose: isFlow ? close : undefined })
  return null
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: spacing(1), padding: spacing(3) },
})
