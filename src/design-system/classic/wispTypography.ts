/*
 * Holds the classic text styles by token, ready to be put into a style array as LumoText does. A
 * suffix changes the weight alone: body and label are 400 and become 600 when emphasized, while
 * display and heading are 600 and become 400 when subdued. Two tokens can therefore look the same,
 * such as "body.medium" and "heading.small.subdued", both 16, 400 and 24. Line heights are
 * absolute, not multiples of the size: "label.small" sets text of 12 on lines of 16.
 */
import type { TextStyle } from 'react-native'

// No font family: the classic look uses the system font.
export const wispTypography = {
  'body.large': { fontSize: 18, fontWeight: 400, lineHeight: 28 },
  'body.large.emphasized': { fontSize: 18, fontWeight: 600, lineHeight: 28 },
  'body.medium': { fontSize: 16, fontWeight: 400, lineHeight: 24 },
  'body.medium.emphasized': { fontSize: 16, fontWeight: 600, lineHeight: 24 },
  'body.small': { fontSize: 14, fontWeight: 400, lineHeight: 20 },
  'body.small.emphasized': { fontSize: 14, fontWeight: 600, lineHeight: 20 },
  'display.large': { fontSize: 48, fontWeight: 600, lineHeight: 56 },
  'display.large.subdued': { fontSize: 48, fontWeight: 400, lineHeight: 56 },
  'display.medium': { fontSize: 40, fontWeight: 600, lineHeight: 48 },
  'display.medium.subdued': { fontSize: 40, fontWeight: 400, lineHeight: 48 },
  'display.small': { fontSize: 32, fontWeight: 600, lineHeight: 40 },
  'display.small.subdued': { fontSize: 32, fontWeight: 400, lineHeight: 40 },
  'display.xlarge': { fontSize: 56, fontWeight: 600, lineHeight: 64 },
  'display.xlarge.subdued': { fontSize: 56, fontWeight: 400, lineHeight: 64 },
  'heading.large': { fontSize: 24, fontWeight: 600, lineHeight: 32 },
  'heading.large.subdued': { fontSize: 24, fontWeight: 400, lineHeight: 32 },
  'heading.medium': { fontSize: 20, fontWeight: 600, lineHeight: 28 },
  'heading.medium.subdued': { fontSize: 20, fontWeight: 400, lineHeight: 28 },
  'heading.small': { fontSize: 16, fontWeight: 600, lineHeight: 24 },
  'heading.small.subdued': { fontSize: 16, fontWeight: 400, lineHeight: 24 },
  'heading.xlarge': { fontSize: 28, fontWeight: 600, lineHeight: 36 },
  'heading.xlarge.subdued': { fontSize: 28, fontWeight: 400, lineHeight: 36 },
  'heading.xsmall': { fontSize: 12, fontWeight: 600, lineHeight: 20 },
  'heading.xsmall.subdued': { fontSize: 12, fontWeight: 400, lineHeight: 20 },
  'label.large': { fontSize: 16, fontWeight: 400, lineHeight: 24 },
  'label.large.emphasized': { fontSize: 16, fontWeight: 600, lineHeight: 24 },
  'label.medium': { fontSize: 14, fontWeight: 400, lineHeight: 20 },
  'label.medium.emphasized': { fontSize: 14, fontWeight: 600, lineHeight: 20 },
  'label.small': { fontSize: 12, fontWeight: 400, lineHeight: 16 },
  'label.small.emphasized': { fontSize: 12, fontWeight: 600, lineHeight: 16 },
} as const satisfies Record<string, TextStyle>

/**
 * `satisfies` checks the entries against TextStyle but keeps their exact names, so a new entry
 * becomes a valid token by itself. With a plain Record annotation, any string would pass.
 */
export type WispTypographyToken = keyof typeof wispTypography
