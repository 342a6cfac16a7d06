import type { ImageSourcePropType } from 'react-native'

/** An entry of a native menu. */
export type MenuAction = {
  /** What `onPressAction` reports; without one, the title. */
  id?: string
  title: string
  titleColor?: string
  /** A string names an iOS symbol, which this implementation does not render. */
  image?: ImageSourcePropType | string
  imageColor?: string
  /** "on" shows a check mark. */
  state?: 'on' | 'off' | 'mixed'
  attributes?: { destructive?: boolean; disabled?: boolean; hidden?: boolean }
  subactions?: readonly MenuAction[]
  /** Shows the subactions in the same menu, between two dividers. */
  displayInline?: boolean
}

export const eventIdOf = ({ id, title }: MenuAction): string => id ?? title
