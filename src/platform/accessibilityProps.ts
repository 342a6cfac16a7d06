/*
 * The phone's version of the screen reader props, with differences between iOS and Android decided
 * by `Platform.OS`. Where a phone needs nothing, the value is empty, so callers can spread it
 * without a check.
 */
import { type AccessibilityActionEvent, Platform } from 'react-native'
import type { AccessibilityProps } from './accessibilityProps.types'

export const selectedButtonProps: AccessibilityProps['selectedButtonProps'] = (isSelected) => ({
  'aria-selected': isSelected,
})

export const labelAndValueProps: AccessibilityProps['labelAndValueProps'] = (label, value) => ({
  accessibilityLabel: label,
  'aria-valuetext': value,
})

export const rowLabelProps: AccessibilityProps['rowLabelProps'] = labelAndValueProps

export const decorativeProps: AccessibilityProps['decorativeProps'] = {
  'aria-hidden': true,
  importantForAccessibility: 'no-hide-descendants',
}

export const modalProps: AccessibilityProps['modalProps'] = {}

export const getActivateAction: AccessibilityProps['getActivateAction'] = () =>
  Platform.OS === 'ios' ? [] : [{ name: 'activate' }]

/**
 * On Android, label "Amount", value "12" and hint "In euros" give "Amount, In euros", because the
 * value displaces the label. With an empty value, or on iOS, the hint is returned alone.
 */
export const getFieldHint: AccessibilityProps['getFieldHint'] = (label, value, hint) => {
  const isLabelDropped = Platform.OS === 'android' && value
  return (isLabelDropped && [label, hint].filter(Boolean).join(', ')) || hint
}

export const steppableProps: AccessibilityProps['steppableProps'] = (label, value, step) => ({
  accessible: true,
  accessibilityRole: 'adjustable',
  ...labelAndValueProps(label, value),
  // VoiceOver needs none to step, and would list these by their names.
  accessibilityActions: Platform.OS === 'ios' ? [] : [{ name: 'increment' }, { name: 'decrement' }],
  // Any action other than `increment` steps back; `decrement` is the only other one offered above.
  // iOS sends both because of the `adjustable` role.
  onAccessibilityAction: ({ nativeEvent }: AccessibilityActionEvent) =>
    step(nativeEvent.actionName === 'increment' ? 1 : -1),
})

export const scrollRegionProps: AccessibilityProps['scrollRegionProps'] = {}
