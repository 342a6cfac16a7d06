import { dsSizes } from '@/design-system/tokens2026/dsSizes'

const { padding } = dsSizes

// Shared by all headers of the 2026 root tabs, so that nothing jumps from one tab to the next.
export const ROOT_TAB_HEADER_ACCOUNT_ICON_SIZE = 36
export const ROOT_TAB_HEADER_ACTIONS_HEIGHT = 2 * padding.spacing4 + padding.spacing5
export const ROOT_TAB_HEADER_CONTENT_TOP_PADDING = padding.spacing2
export const ROOT_TAB_HEADER_CONTENT_HEIGHT =
  ROOT_TAB_HEADER_ACTIONS_HEIGHT + ROOT_TAB_HEADER_CONTENT_TOP_PADDING
export const ROOT_TAB_HEADER_BOTTOM_PADDING = padding.spacing4 + padding.spacing1
export const ROOT_TAB_HEADER_HEIGHT = ROOT_TAB_HEADER_CONTENT_HEIGHT + ROOT_TAB_HEADER_BOTTOM_PADDING
export const ROOT_TAB_CONTENT_TOP_PADDING = padding.spacing7
export const ROOT_TAB_CONTENT_HORIZONTAL_PADDING = padding.spacing6
export const ROOT_TAB_HEADER_ACCESSORY_WIDTH = ROOT_TAB_HEADER_ACCOUNT_ICON_SIZE + padding.spacing6
