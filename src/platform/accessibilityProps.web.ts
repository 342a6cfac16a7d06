import type { AccessibilityProps } from './accessibilityProps.types'

export const selectedButtonProps: AccessibilityProps['selectedButtonProps'] = (isSelected) => ({
  'aria-pressed': isSelected,
})

// Not `role`, which react-native-web overwrites.
export const modalProps: AccessibilityProps['modalProps'] = { accessibilityRole: 'dialog' }

export const scrollRegionProps: AccessibilityProps['scrollRegionProps'] = { tabIndex: 0 }
