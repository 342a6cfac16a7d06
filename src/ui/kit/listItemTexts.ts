/*
 * Maps the three text levels of a list item to typography and color tokens; `satisfies` checks the
 * tokens, while `as const` keeps their literal types.
 */
import type { WispColorToken } from '@/design-system/classic/wispColor'
import type { WispTypographyToken } from '@/design-system/classic/wispTypography'

export const listItemTypography = {
  title: 'label.large.emphasized',
  secondary: 'label.large',
  tertiary: 'label.medium',
} as const satisfies Record<string, WispTypographyToken>

export const listItemColors = {
  title: 'color.text',
  secondary: 'color.text',
  tertiary: 'color.text.subdued',
} as const satisfies Record<string, WispColorToken>
