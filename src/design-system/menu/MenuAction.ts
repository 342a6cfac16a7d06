import type { ImageSourcePropType } from 'react-native'

/** An entry of a native menu. */
export type MenuAction = {
  /** What `onPressAction` reports; without one, the title. */
  id?: string
  title: string
  titleColor?: string
  /** A text names a symbol of the other platform; here it draws nothing. */
  image?: ImageSourcePropType | string
  imageColor?: string
  /** "on" sets a check mark. */
  state?: 'on' | 'off' | 'mixed'
  attributes?: { destructive?: boolean; disabled?: boolean; hidden?: boolean }
  subactions?: readonly MenuAction[]
  /** Shows the subactions in the same menu, between two lines. */
  displayInline?: boolean
}

export const eventIdOf = ({ id, title }: MenuAction): string => id ?? title
