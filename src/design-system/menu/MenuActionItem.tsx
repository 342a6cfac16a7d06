/*
 * Renders one entry of a menu and, by rendering itself again, whatever is nested under it. An
 * action without `subactions` becomes a plain entry that reports its id and then closes the menu.
 * One with `subactions` either spreads them between two dividers or opens them in a further
 * drop-down. `onPressAction` is handed down unchanged, while `closeMenu` is wrapped at each
 * drop-down so that closing travels outwards level by level.
 */
import { useState } from 'react'
import { Image, StyleSheet, Text, View } from 'react-native'
import { LumoPressable } from '../modal/LumoPressable'
import { useSemanticColors } from '../theme/useTheme'
import { TYPOGRAPHY } from '../tokens2026/constants'
import { dsSizes } from '../tokens2026/dsSizes'
import { DropDown } from './DropDown'
import { eventIdOf, type MenuAction } from './MenuAction'

type MenuActionItemProps = {
  action: MenuAction
  onPressAction: (eventId: string) => void
  closeMenu: () => void
}

export function MenuActionItem({ action, onPressAction, closeMenu }: MenuActionItemProps) {
  const { stroke } = useSemanticColors()
  const [isExpanded, setExpanded] = useState(false)
  // Stands after the hooks, which must run in the same order on every render. Hiding an action
  // hides its subactions with it.
  if (action.attributes?.hidden) return null
  if (!action.subactions) {
    return (
      <Entry
        action={action}
        onPress={() => {
          onPressAction(eventIdOf(action))
          closeMenu()
        }}
      />
    )
  }

  // Collapses this drop-down before the one around it. Without the first step, `isExpanded` would
  // still be true when the outer menu shows this entry again.
  const closeAll = () => {
    setExpanded(false)
    closeMenu()
  }
  // Inline subactions have no drop-down of their own to collapse, so they get the outer
  // `closeMenu` directly.
  const subactions = action.subactions.map((subaction) => (
    <MenuActionItem
      key={eventIdOf(subaction)}
      action={subaction}
      onPressAction={onPressAction}
      closeMenu={action.displayInline ? closeMenu : closeAll}
    />
  ))
  if (action.displayInline) {
    const divider = <View style={[styles.divider, { backgroundColor: stroke.default.primary }]} />
    return (
      <>
        {divider}
        {subactions}
        {divider}
      </>
    )
  }
  // Pressing the anchor only expands it, so the id of an action with a drop-down is not reported.
  // `state: 'off'` keeps the check mark away from it.
  return (
    <DropDown
      expanded={isExpanded}
      onDismissRequest={() => setExpanded(false)}
      anchor={<Entry action={{ ...action, state: 'off' }} onPress={() => setExpanded(true)} />}
    >
      {subactions}
    </DropDown>
  )
}

function Entry({ action, onPress }: { action: MenuAction; onPress: () => void }) {
  const { text } = useSemanticColors()
  const { title, titleColor, image, imageColor, state, attributes } = action
  const isDisabled = attributes?.disabled === true
  // The precedence differs by part: a destructive action with a blue `titleColor` and a green
  // `imageColor` gets a blue title but an image in the critical colour.
  const destructive = attributes?.destructive === true ? text.critical : undefined
  return (
    <LumoPressable
      accessibilityRole="menuitem"
      accessibilityLabel={title}
      aria-checked={state === 'on'}
      disabled={isDisabled}
      onPress={onPress}
      style={styles.entry}
    >
      {image && typeof image !== 'string' && (
        <Image source={image} tintColor={destructive ?? imageColor} style={styles.image} />
      )}
      <Text
        style={[
          TYPOGRAPHY.bodyMedium,
          styles.title,
          { color: titleColor ?? destructive ?? (isDisabled ? text.disabled : text.primary) },
        ]}
      >
        {title}
      </Text>
      {state === 'on' && <Text style={[TYPOGRAPHY.bodyMedium, { color: text.active }]}>✓</Text>}
    </LumoPressable>
  )
}

const { padding } = dsSizes

const styles = StyleSheet.create({
  entry: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: padding.spacing4,
    minHeight: 48,
    paddingHorizontal: padding.spacing5,
    paddingVertical: padding.spacing4,
    outlineOffset: -2,
  },
  image: { width: padding.spacing7, height: padding.spacing7 },
  title: { flexGrow: 1, flexShrink: 1 },
  divider: { height: StyleSheet.hairlineWidth },
})
