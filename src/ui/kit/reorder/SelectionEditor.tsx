/*
 * Draws one scrolling page with the selected items on top and the ones to add below. It keeps no
 * selection of its own: adding, removing and moving are only reported to the caller, whose new
 * `selected` and `others` then redraw both lists. `ReorderableList` shares the scroll view's ref
 * and the row height, which it needs to turn a finger's movement into an index and to scroll at
 * the edges. Both lists use `Row`, but only selected items get a drag handle.
 */
import type { ComponentProps } from 'react'
import { type ScrollView, StyleSheet } from 'react-native'
import Animated, { useAnimatedRef } from 'react-native-reanimated'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import LumoText from '@/design-system/classic/LumoText'
import { type WispColorToken, wispColor } from '@/design-system/classic/wispColor'
import { AddCircleFilledIcon, MenuIcon, MinusCircleFilledIcon } from '@/design-system/icons/icons'
import { spacing } from '@/design-system/theme/spacing'
import { useTheme } from '@/design-system/theme/useTheme'
import { useIntl } from '@wisp/intl'
import { EditableRow } from './EditableRow'
import { ReorderableList } from './ReorderableList'
import { reorderMessages } from './reorderMessages'
import { useEditableRowHeight } from './useEditableRowHeight'

type Props<Item extends string> = {
  /**
   * Items serve as React keys, so each may occur only once within its list.
   */
  selected: readonly Item[]
  others: readonly Item[]
  selectedTitle: string
  othersTitle: string
  titleColor?: WispColorToken
  /**
   * Used for the visible title and, as `reportName`, within the labels for screen readers.
   */
  getLabel: (item: Item) => string
  /**
   * When false, the remove button gives way to an empty space of the same size, so titles stay
   * aligned; reordering still works.
   */
  canRemove?: boolean
  onAdd: (item: Item) => void
  onRemove: (item: Item) => void
  /**
   * Both are indexes into `selected`; `to` is the place the item has after the move, and may equal
   * `from`.
   */
  onMove: (from: number, to: number) => void
}

/** A classic page with two lists: the selected items, which can be reordered or removed, and those to add. */
export function SelectionEditor<Item extends string>({
  selected,
  others,
  selectedTitle,
  othersTitle,
  titleColor = 'color.text',
  getLabel,
  canRemove = true,
  onAdd,
  onRemove,
  onMove,
}: Props<Item>) {
  const intl = useIntl()
  const { isDark } = useTheme()
  const { bottom } = useSafeAreaInsets()
  // Has to be attached to the scroll view below as well as passed to the list: edge scrolling
  // measures and scrolls through this one ref.
  const scroller = useAnimatedRef<ScrollView>()
  // Grows with the font scale, as rows have a fixed height: at 1.5 it is 12 + 44 * 1.5 = 78.
  const rowHeight = useEditableRowHeight()
  // For an item labeled Sales, `removeReport` gives "Remove Sales", which tells apart buttons that
  // show only an icon.
  const describe = (action: keyof typeof reorderMessages, item: Item) =>
    intl.formatMessage(reorderMessages[action], { reportName: getLabel(item) })
  return (
    <Animated.ScrollView
      ref={scroller}
      scrollIndicatorInsets={{ bottom }}
      style={{ backgroundColor: wispColor('color.background.surface', isDark) }}
      contentContainerStyle={{ paddingBottom: bottom }}
    >
      <SectionTitle title={selectedTitle} color={titleColor} />
      <ReorderableList
        items={selected}
        rowHeight={rowHeight}
        scroller={scroller}
        onMove={onMove}
        handleIcon={<MenuIcon width={16} fill={wispColor('color.hue.gray.300', isDark)} />}
        getHandleLabel={(item) => describe('dragReport', item)}
        renderItem={(item, handle) => (
          <Row
            title={getLabel(item)}
            height={rowHeight}
            handle={handle}
            icon={
              canRemove && <MinusCircleFilledIcon width={22} fill={wispColor('color.hue.red.400', isDark)} />
            }
            actionLabel={describe('removeReport', item)}
            onAction={() => onRemove(item)}
          />
        )}
      />
      <SectionTitle title={othersTitle} color={titleColor} />
      {others.map((item) => (
        <Row
          key={item}
          title={getLabel(item)}
          height={rowHeight}
          icon={<AddCircleFilledIcon width={22} fill={wispColor('color.hue.green.400', isDark)} />}
          actionLabel={describe('addReport', item)}
          onAction={() => onAdd(item)}
        />
      ))}
    </Animated.ScrollView>
  )
}

function SectionTitle({ title, color }: { title: string; color: WispColorToken }) {
  return (
    <LumoText role="heading" typography="body.small.emphasized" color={color} style={styles.section}>
      {title}
    </LumoText>
  )
}

/**
 * `Row` sets both styles itself and narrows the title to a string, because it wraps it in the text
 * component.
 */
type RowProps = Omit<ComponentProps<typeof EditableRow>, 'style' | 'lineStyle' | 'title'> & { title: string }

/**
 * The row needs a background of its own, since a dragged row passes over others. Two lines are the
 * limit because the height is fixed and longer titles would not fit.
 */
function Row({ title, ...row }: RowProps) {
  const { isDark } = useTheme()
  return (
    <EditableRow
      {...row}
      style={[styles.row, { backgroundColor: wispColor('color.background.surface', isDark) }]}
      lineStyle={[styles.line, { backgroundColor: wispColor('color.border', isDark) }]}
      title={
        <LumoText typography="body.medium" color="color.text" numberOfLines={2}>
          {title}
        </LumoText>
      }
    />
  )
}

/**
 * `EditableRow` places the divider but gives it no height, so without `line` it would not show.
 */
const styles = StyleSheet.create({
  section: {
    textTransform: 'uppercase',
    paddingHorizontal: spacing(2),
    paddingTop: spacing(3),
    paddingBottom: spacing(1),
  },
  row: { paddingHorizontal: 5 },
  line: { height: 1 },
})
