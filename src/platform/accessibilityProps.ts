import type { AccessibilityProps } from './accessibilityProps.types'

export const selectedButtonProps: AccessibilityProps['selectedButtonProps'] = (isSelected) => ({
  'aria-selected': isSelected,
})

export const modalProps: AccessibilityProps['modalProps'] = {}

export const scrollRegionProps: AccessibilityProps['scrollRegionProps'] = {}
