/*
 * Wraps a trigger in a pressable and shows the given actions in a drop-down anchored to it. A
 * press, a long press or the handle's `show` leads to `open`; a dismissal, a chosen action or
 * leaving the screen leads to `close`. The `isOpen` ref decides at once whether such a call
 * counts, while `isExpanded` follows it and drives what is rendered.
 */
import { type ReactNode, type Ref, useImperativeHandle, useRef, useState } from 'react'
import { type GestureResponderEvent, Pressable, type StyleProp, View, type ViewStyle } from 'react-native'
import { runWithoutKeyboard } from '@/platform/withoutKeyboard'
import { DropDown } from './DropDown'
import { eventIdOf, type MenuAction } from './MenuAction'
import { MenuActionItem } from './MenuActionItem'
import { useCloseOnLeaving } from './useCloseOnLeaving'

export type MenuViewHandle = { show: () => void }

export type MenuViewProps = {
  ref?: Ref<MenuViewHandle>
  actions: readonly MenuAction[]
  onPressAction?: (event: { nativeEvent: { event: string } }) => void
  onOpenMenu?: () => void
  onCloseMenu?: () => void
  shouldOpenOnLongPress?: boolean
  style?: StyleProp<ViewStyle>
  /** The trigger. It must provide its own accessibility role and label. */
  children?: ReactNode
  testID?: string
}

export function MenuView({
  ref,
  actions,
  onPressAction,
  onOpenMenu,
  onCloseMenu,
  shouldOpenOnLongPress = false,
  style,
  children,
  testID,
}: MenuViewProps) {
  const [isExpanded, setExpanded] = useState(false)
  // Horizontal position of the touch within the trigger, handed to the drop-down.
  const [offset, setOffset] = useState(0)
  // A ref, because two calls may come within one event, and each open and close must be reported once.
  const isOpen = useRef(false)

  const open = (event?: GestureResponderEvent) => {
    if (isOpen.current) return
    isOpen.current = true
    // Key presses and browser clicks have no `locationX`.
    setOffset(event?.nativeEvent.locationX ?? 0)
    // Reads the ref when the callback runs, not when it is created. If `close` came in between,
    // this sets false and the menu does not appear after all.
    runWithoutKeyboard(() => setExpanded(isOpen.current))
    onOpenMenu?.()
  }
  const close = () => {
    // Choosing an action and a dismissal may both end up here; the second call returns, so
    // `onCloseMenu` is not reported twice.
    if (!isOpen.current) return
    isOpen.current = false
    setExpanded(false)
    onCloseMenu?.()
  }
  // Calls `open` without an event, so the offset is 0.
  useImperativeHandle(ref, () => ({ show: () => open() }))
  useCloseOnLeaving(isExpanded, close)

  return (
    <View testID={testID} style={style}>
      <DropDown
        expanded={isExpanded}
        offset={offset}
        onDismissRequest={close}
        anchor={
          <Pressable
            accessible={false}
            tabIndex={-1}
            android_disableSound
            onPress={shouldOpenOnLongPress ? undefined : open}
            onLongPress={shouldOpenOnLongPress ? open : undefined}
          >
            {children}
          </Pressable>
        }
      >
        {actions.map((action) => (
          <MenuActionItem
            key={eventIdOf(action)}
            action={action}
            onPressAction={(event) => onPressAction?.({ nativeEvent: { event } })}
            closeMenu={close}
          />
        ))}
      </DropDown>
    </View>
  )
}

export default MenuView
