/*
 * Draws a rounded card that stacks its children and puts a divider between neighbours. To know
 * which row is last, it first flattens the children into a plain list. The footer comes after the
 * rows, with no divider before it.
 */
import { Children, Fragment, isValidElement, type ReactElement, type ReactNode } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { wispColor } from '@/design-system/classic/wispColor'
import { spacing } from '@/design-system/theme/spacing'
import { useTheme } from '@/design-system/theme/useTheme'
import HorizontalDivider from './HorizontalDivider'

export type RowGroupProps = {
  children?: ReactNode
  style?: StyleProp<ViewStyle>
  /** Renders the children unchanged, without dividers. */
  hideDividers?: boolean
  footer?: ReactNode
  testID?: string
}

/** A card of rows with dividers between them. */
export function RowGroup({ children, style, hideDividers = false, footer, testID }: RowGroupProps) {
  const { isDark } = useTheme()
  // Three rows get dividers after indexes 0 and 1. A row without a key is identified by its
  // position, so inserting one above it shifts the state of the rows below.
  return (
    <View
      testID={testID}
      style={[styles.card, { backgroundColor: wispColor('color.background.offset', isDark) }, style]}
    >
      {hideDividers
        ? children
        : flattenRows(children).map((row, index, { length }) => (
            <Fragment key={row.key ?? `row-${index}`}>
              {row}
              {index < length - 1 && <HorizontalDivider />}
            </Fragment>
          ))}
      {footer}
    </View>
  )
}

/**
 * Drops anything that is not an element, such as the `false` or `null` of a condition, so it gets
 * no divider. Fragments are opened recursively and their rows count singly. A component that
 * renders nothing still counts as a row.
 */
function flattenRows(children: ReactNode): ReactElement[] {
  const rows: ReactElement[] = []
  Children.forEach(children, (child) => {
    if (!isValidElement<{ children?: ReactNode }>(child)) return
    if (child.type === Fragment) rows.push(...flattenRows(child.props.children))
    else rows.push(child)
  })
  return rows
}

const styles = StyleSheet.create({ card: { borderRadius: spacing(0.75), overflow: 'hidden' } })
