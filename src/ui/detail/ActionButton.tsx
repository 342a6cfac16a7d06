/*
 * Renders a bar fixed to the bottom edge of its container from a list of actions, or nothing in
 * the new look or when the list is empty. The first action becomes the wide button, and the rest
 * become items of a popover menu that opens from a small bordered mark. Presses on the button and
 * on menu items go through the same helper, which gets the action, a flag that is true for menu
 * items, and the `track` function. Opening the menu is reported separately.
 */
import { StyleSheet, View } from 'react-native'
import { useAnalytics } from '@/analytics/useAnalytics'
import type { ContextualAction } from '@/design-system/actions/ContextualAction'
import {
  getContextualActionContext,
  trackAndExecuteContextualAction,
  trackContextualActionOverflow,
} from '@/design-system/actions/contextualActionAnalytics'
import { Surface } from '@/design-system/classic/Surface'
import { wispColor } from '@/design-system/classic/wispColor'
import { MoreIcon } from '@/design-system/icons/icons'
import { LumoPopoverMenu } from '@/design-system/menu/LumoPopoverMenu'
import { menuMessages } from '@/design-system/menu/menuMessages'
import { spacing } from '@/design-system/theme/spacing'
import { useTheme } from '@/design-system/theme/useTheme'
import { useNewUI } from '@/session/access/useNewUI'
import LumoButton from '@/ui/kit/LumoButton'
import { SurfaceFade } from '@/ui/kit/scroll/SurfaceFade'
import { useIntl } from '@wisp/intl'

/** The content fades out above the bar, so that none of it shows around the buttons. */
const FADE_HEIGHT = 12

/**
 * The classic look's action bar, pinned to the bottom of a detail screen: the first action as a button, the others in a
 * menu. The 2026 look uses `DetailActionBar2026` at the top instead, so a screen renders both.
 */
export function ActionButton({ actions = [] }: { actions?: readonly ContextualAction[] }) {
  const isNewUI = useNewUI()
  const intl = useIntl()
  const { track } = useAnalytics()
  // With actions [a, b, c], a becomes the button and b and c the menu items. With [a] alone,
  // `others` is empty and no menu is drawn.
  const [first, ...others] = actions
  // Must stay below the hooks: they have to run in the same order on each render, also when the
  // look changes or the first action arrives later.
  if (isNewUI || !first) return null

  // `onOpenChange` also fires with false on closing, which sends nothing. Opening is tracked with
  // the context of the first action, although that action is the button and not in the menu.
  return (
    <Surface testID="action-button-bar" style={styles.bar}>
      <View style={styles.fade}>
        <SurfaceFade height={FADE_HEIGHT} edge="bottom" />
      </View>
      <LumoButton
        label={first.label}
        labelNumberOfLines={2}
        size="large"
        type={first.isPrimary ? 'primary' : 'secondary'}
        onPress={() => trackAndExecuteContextualAction(first, false, track)}
        style={styles.button}
        pressableStyle={styles.pressable}
      />
      {others.length > 0 && (
        <LumoPopoverMenu
          accessibilityLabel={intl.formatMessage(menuMessages.open)}
          items={others.map((action) => ({
            id: action.label,
            title: action.label,
            icon: action.icon,
            destructive: action.isDestructive,
            onPress: () => trackAndExecuteContextualAction(action, true, track),
          }))}
          onOpenChange={(isOpen) =>
            isOpen && trackContextualActionOverflow(getContextualActionContext(first), track)
          }
        >
          {(isOpen) => <MoreMark isOpen={isOpen} />}
        </LumoPopoverMenu>
      )}
    </Surface>
  )
}

/**
 * Has no press handler of its own: it only draws the state that the popover passes to its render
 * function.
 */
function MoreMark({ isOpen }: { isOpen: boolean }) {
  const { isDark } = useTheme()
  const background = isOpen
    ? 'color.background.action.secondary.pressed'
    : 'color.background.action.secondary'
  const colors = {
    backgroundColor: wispColor(background, isDark),
    borderColor: wispColor('color.border.action.secondary', isDark),
  }
  return (
    <View style={[styles.mark, colors]}>
      <MoreIcon width={24} height={24} fill={wispColor('color.icon.onAction.secondary', isDark)} />
    </View>
  )
}

/**
 * The bar is positioned absolutely, so it takes no room in the layout and covers whatever lies
 * beneath it. The fade's `top` of -12 starts it 12 points above the bar, and `pointerEvents:
 * 'none'` lets touches in that strip reach the content.
 */
const styles = StyleSheet.create({
  // Stops short of the right edge, to leave the scroll indicator visible.
  fade: {
    position: 'absolute',
    left: 0,
    right: spacing(1),
    top: -FADE_HEIGHT,
    pointerEvents: 'none',
  },
  bar: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    flexDirection: 'row',
    alignItems: 'stretch',
    gap: spacing(1),
    paddingTop: spacing(1),
    paddingBottom: spacing(2),
    paddingHorizontal: spacing(2),
  },
  button: { flex: 1 },
  pressable: { paddingVertical: 8, borderRadius: 6 },
  mark: {
    flex: 1,
    minWidth: 48,
    alignItems: 'center',
    justifyContent: 'center',
    paddingVertical: 8,
    paddingHorizontal: spacing(2),
    borderWidth: 1,
    borderRadius: 6,
  },
})
