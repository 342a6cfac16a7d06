import { Platform } from 'react-native'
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

export const scrollRegionProps: AccessibilityProps['scrollRegionProps'] = {}
