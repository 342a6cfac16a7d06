/*
 * Renders an object's actions as one wide button, followed by an overflow menu when there is more
 * than one action. The button and the menu items run through the same helper, which sends the
 * action's event and then calls the action. Opening the menu is tracked separately, with the
 * context given to the bar and not that of an action.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { useAnalytics } from '@/analytics/useAnalytics'
import { useIntl } from '@wisp/intl'
import { DSButton } from '../button/DSButton'
import { MoreIcon } from '../icons/icons'
import { DSMenu } from '../menu/DSMenu'
import { useSemanticColors } from '../theme/useTheme'
import { dsSizes } from '../tokens2026/dsSizes'
import { actionMessages } from './actionMessages'
import type { ContextualAction, ContextualActionContext } from './ContextualAction'
import {
  contextualActionId,
  trackAndExecuteContextualAction,
  trackContextualActionOverflow,
} from './contextualActionAnalytics'

export type DetailActionBar2026Props = {
  actions: readonly ContextualAction[]
  /**
   * Used for the overflow event only. Without it, opening the menu is not tracked, while the
   * actions still send their own events.
   */
  analyticsContext?: ContextualActionContext
  style?: StyleProp<ViewStyle>
}

/** The first action is the button; all others are in its menu. */
export function DetailActionBar2026({ actions, analyticsContext, style }: DetailActionBar2026Props) {
  const intl = useIntl()
  const { track } = useAnalytics()
  // Of three actions, the first is the button and the menu gets the other two. Their ids are built
  // with index + 1, the place in the full list, so they are 1 and 2.
  const [first, ...others] = actions
  if (!first) return null

  // Passed to both menu callbacks below. `onOpenChange` also reports closing, so there it is
  // guarded by `isOpen`.
  const trackOverflow = () => trackContextualActionOverflow(analyticsContext, track)
  return (
    <View testID="detail-action-bar" style={[styles.bar, style]}>
      <View testID="detail-action-row" style={styles.row}>
        <DSButton
          label={first.label}
          type="primary"
          size="large"
          onPress={() => trackAndExecuteContextualAction(first, false, track)}
          style={styles.button}
        />
        {others.length > 0 && (
          <DSMenu
            items={others.map((action, index) => ({
              id: contextualActionId('detail-action', action, index + 1),
              title: action.label,
              icon: action.icon,
              destructive: action.isDestructive,
              // True sets these clicks apart from those on the button, which passes false.
              onPress: () => trackAndExecuteContextualAction(action, true, track),
            }))}
            accessibilityLabel={intl.formatMessage(actionMessages.moreActionsAccessibilityLabel)}
            testID="detail-action-overflow-trigger"
            triggerStyle={styles.trigger}
            onOpenChange={(isOpen) => isOpen && trackOverflow()}
            onIOSNativeTriggerPress={trackOverflow}
          >
            {(isOpen) => <OverflowMark isOpen={isOpen} />}
          </DSMenu>
        )}
      </View>
    </View>
  )
}

/**
 * Only draws the trigger: presses are left to the DSMenu around it, so the mark ignores pointer
 * events. The border shows while the menu is open.
 */
function OverflowMark({ isOpen }: { isOpen: boolean }) {
  const { button, icons, stroke } = useSemanticColors()
  return (
    <View
      testID="detail-action-overflow-visual"
      style={[
        styles.mark,
        {
          backgroundColor: button.secondary.background.default,
          borderColor: stroke.default.active,
          borderWidth: isOpen ? 2 : 0,
        },
      ]}
    >
      <MoreIcon width={padding.spacing7} fill={icons.primary} />
    </View>
  )
}

/**
 * The components above may use these constants because they read them while rendering, when the
 * module has finished loading.
 */
const { padding, borderRadius } = dsSizes
/**
 * One size for the menu's trigger and the mark drawn in it, so that the two coincide.
 */
const trigger = { width: padding.spacing9, height: padding.spacing9 }

/**
 * `flex: 1` gives the button the width that the trigger leaves over, and `minWidth: 0` lets it
 * become narrower than its label.
 */
const styles = StyleSheet.create({
  bar: { paddingTop: padding.spacing7, paddingHorizontal: padding.spacing5 },
  row: { flexDirection: 'row', alignItems: 'stretch', gap: padding.spacing4 },
  button: { flex: 1, minWidth: 0 },
  trigger,
  mark: {
    ...trigger,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: borderRadius.rounded,
    pointerEvents: 'none',
  },
})
