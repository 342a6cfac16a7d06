/*
 * Shows a trigger with a menu and decides on each render which implementation draws it. Without a
 * real choice it can return the bare trigger content; otherwise the hook's flag selects the native
 * menu or `LumoPopoverMenu`. On the native path items become menu actions, and the id that comes
 * back is looked up among the items again. The item's own handler then runs after a delay, so that
 * the menu can close first.
 */
import { type ReactNode, useRef, useState } from 'react'
import { type LayoutChangeEvent, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { getActivateAction } from '@/platform/accessibilityProps'
import { reportUserAction } from '@/platform/userActions'
import { useNativeMenus2026 } from '@/session/access/useNewUI'
import { LumoPopoverMenu } from './LumoPopoverMenu'
import { type MenuItem, selectionDelay } from './MenuItem'
import { MenuView, type MenuViewHandle } from './MenuView'

export type DSMenuProps = {
  items: readonly MenuItem[]
  /** Renders the trigger's content. */
  children: (isOpen: boolean, hasOptions: boolean) => ReactNode
  /** With at most one enabled item, renders only the trigger's content and no menu. */
  disableWhenSingleOption?: boolean
  triggerStyle?: StyleProp<ViewStyle>
  /** Ignored by the native menu, which positions itself. */
  anchorOffset?: number
  accessibilityLabel?: string
  testID?: string
  onOpenChange?: (isOpen: boolean) => void
  /** Never called on Android. */
  onIOSNativeTriggerPress?: () => void
  onLayout?: (event: LayoutChangeEvent) => void
}

export function DSMenu({ disableWhenSingleOption = false, ...props }: DSMenuProps) {
  const { items, children, triggerStyle, anchorOffset, accessibilityLabel, testID, onOpenChange, onLayout } =
    props
  // Must stay above the early return, since React needs the same hooks in the same order on each
  // render.
  const isNative = useNativeMenus2026()
  // An item without `disabled` counts as enabled: three items with one disabled give 2, so there
  // are options.
  const hasOptions = items.filter(({ disabled }) => disabled !== true).length > 1
  // No wrapper is rendered here, so `triggerStyle`, `testID`, `accessibilityLabel` and `onLayout`
  // have no effect in this case.
  if (disableWhenSingleOption && !hasOptions) return children(false, false)
  if (isNative) return <NativeMenu {...props} hasOptions={hasOptions} />
  return (
    <LumoPopoverMenu
      items={items}
      triggerStyle={[styles.trigger, triggerStyle]}
      anchorOffset={anchorOffset}
      accessibilityLabel={accessibilityLabel}
      testID={testID}
      onOpenChange={onOpenChange}
      onLayout={onLayout}
    >
      {(isOpen) => children(isOpen, hasOptions)}
    </LumoPopoverMenu>
  )
}

function NativeMenu({
  items,
  children,
  hasOptions,
  triggerStyle,
  accessibilityLabel,
  testID,
  onOpenChange,
  onLayout,
}: DSMenuProps & { hasOptions: boolean }) {
  const menu = useRef<MenuViewHandle>(null)
  const [isOpen, setOpen] = useState(false)
  // Holds the timer of a chosen item until it fires, and doubles as the guard against a second
  // choice.
  const selection = useRef<ReturnType<typeof setTimeout>>(undefined)
  // Used as a key: each selection remounts the menu, which closes its submenus.
  const [choices, setChoices] = useState(0)

  // Does not compare with the current state, so a listener can hear false twice for one closing:
  // from `choose` and from `onCloseMenu`.
  const changeOpen = (next: boolean) => {
    setOpen(next)
    onOpenChange?.(next)
  }
  const choose = (id: string) => {
    const item = items.find((candidate) => candidate.id === id)
    // Closing comes before the checks below, so the menu also closes for an unknown id or a
    // repeated choice.
    changeOpen(false)
    setChoices((count) => count + 1)
    if (!item || item.disabled || selection.current) return
    // Not cancelled when the trigger goes: a refetch may replace it just after the user has chosen.
    selection.current = setTimeout(() => {
      // Cleared before the handler runs; if it stayed set, each later choice in this menu would be
      // dropped.
      selection.current = undefined
      item.onPress()
    }, selectionDelay)
  }

  // Screen readers activate the trigger through accessibility events instead of a touch, so the
  // menu is opened through its ref.
  const openByScreenReader = () => {
    reportUserAction()
    menu.current?.show()
  }

  // A selected item gives up its symbol and is marked by the state `on` instead. `triggerStyle`
  // comes last in the style list, so it can override the stretch.
  return (
    <View onLayout={onLayout} style={[styles.trigger, triggerStyle]}>
      <MenuView
        key={choices}
        ref={menu}
        testID={testID}
        actions={items.map(({ id, title, sfSymbol, iconColor, selected, destructive, disabled }) => ({
          id,
          title,
          image: selected ? undefined : sfSymbol,
          imageColor: iconColor,
          state: selected ? 'on' : 'off',
          attributes: { destructive, disabled },
        }))}
        onPressAction={({ nativeEvent }) => choose(nativeEvent.event)}
        onOpenMenu={() => changeOpen(true)}
        onCloseMenu={() => changeOpen(false)}
      >
        <View
          accessible
          accessibilityRole="button"
          accessibilityLabel={accessibilityLabel}
          accessibilityActions={getActivateAction()}
          onAccessibilityTap={openByScreenReader}
          onAccessibilityAction={openByScreenReader}
        >
          {children(isOpen, hasOptions)}
        </View>
      </MenuView>
    </View>
  )
}

const styles = StyleSheet.create({ trigger: { alignSelf: 'stretch' } })
