/*
 * The browser's version of the same props, expressed as ARIA attributes. Some members ignore their
 * arguments and return nothing to spread, because the browser needs no such prop.
 */
import type { AccessibilityProps } from './accessibilityProps.types'

export const selectedButtonProps: AccessibilityProps['selectedButtonProps'] = (isSelected) => ({
  'aria-pressed': isSelected,
})

/**
 * The set removes a repeated text: "Total" and "12" give "Total, 12", but "Total" twice gives
 * "Total". With neither, the result is undefined, so no empty label is set.
 */
export const labelAndValueProps: AccessibilityProps['labelAndValueProps'] = (label, value) => ({
  'aria-label': [...new Set([label, value])].filter(Boolean).join(', ') || undefined,
})

export const rowLabelProps: AccessibilityProps['rowLabelProps'] = () => ({})

/**
 * `inert` also keeps the focus and clicks out, which `aria-hidden` alone does not.
 */
export const decorativeProps: AccessibilityProps['decorativeProps'] = { 'aria-hidden': true, inert: true }

// Not `role`, which react-native-web overwrites.
export const modalProps: AccessibilityProps['modalProps'] = { accessibilityRole: 'dialog' }

export const getActivateAction: AccessibilityProps['getActivateAction'] = () => []

export const getFieldHint: AccessibilityProps['getFieldHint'] = (_label, _value, hint) => hint

export const steppableProps: AccessibilityProps['steppableProps'] = () => ({ 'aria-hidden': true })

// public/index.html draws its focus ring.
export const scrollRegionProps: AccessibilityProps['scrollRegionProps'] = {
  tabIndex: 0,
  dataSet: { scrollRegion: true },
}
