/*
 * Renders the two halves of the report editor: included reports, which can be dragged and removed,
 * and available ones, which can be added. Both halves draw on the same editing hook, so an action
 * on a row goes to that hook, and the lists come back from it. One row component and one row
 * height serve both halves. No copy of the order is kept here.
 */
import type { ComponentProps } from 'react'
import { type ScrollView, StyleSheet, Text, View } from 'react-native'
import type { AnimatedRef } from 'react-native-reanimated'
import type { ChartTypeId } from '@/charts/kinds/ChartTypeId'
import { findChartType } from '@/charts/kinds/chartTypes'
import { AddCircleIcon, MenuIcon, MinusCircleIcon } from '@/design-system/icons/icons'
import { SectionHeader } from '@/design-system/section/SectionHeader'
import { useSemanticColors } from '@/design-system/theme/useTheme'
import { TYPOGRAPHY } from '@/design-system/tokens2026/constants'
import { dsSizes } from '@/design-system/tokens2026/dsSizes'
import { EditableRow } from '@/ui/kit/reorder/EditableRow'
import { ReorderableList } from '@/ui/kit/reorder/ReorderableList'
import { useEditableRowHeight } from '@/ui/kit/reorder/useEditableRowHeight'
import { reorderMessages } from '@/ui/kit/reorder/reorderMessages'
import { useIntl } from '@wisp/intl'
import { editReportsMessages as messages } from './editReportsMessages'
import { useReportEditing } from './useReportEditing'

/**
 * The scroller must be the ref of the scroll view that contains these sections; it is created by
 * the parent and only passed on to the reorderable list. Without onDragChange, drags simply go
 * unreported to the parent.
 */
type Props = { scroller: AnimatedRef<ScrollView>; onDragChange?: (isDragging: boolean) => void }

export function EditReportsSections({ scroller, onDragChange }: Props) {
  const intl = useIntl()
  const { icons, stroke } = useSemanticColors()
  const rowHeight = useEditableRowHeight()
  // The two lists differ in shape: included holds bare chart type ids, while available holds
  // objects with an id.
  const { included, available, add, remove, move } = useReportEditing()
  const titleOf = (report: ChartTypeId) => intl.formatMessage(findChartType(report)?.label)
  // The minus icon is passed only while more than one report is included: with two, both rows get
  // it, and with one, the row gets false instead. The last included row is found by comparing ids,
  // which relies on each id occurring once; the available rows compare indexes.
  return (
    <>
      <SectionHeader title={intl.formatMessage(messages.added)} style={styles.header} />
      <ReorderableList
        items={included}
        rowHeight={rowHeight}
        scroller={scroller}
        onMove={move}
        onDragChange={onDragChange}
        handleIcon={<MenuIcon width={20} fill={icons.primary} />}
        getHandleLabel={(report) =>
          intl.formatMessage(reorderMessages.dragReport, { reportName: titleOf(report) })
        }
        renderItem={(report, handle) => (
          <Row
            title={titleOf(report)}
            height={rowHeight}
            isLast={report === included.at(-1)}
            handle={handle}
            icon={included.length > 1 && <MinusCircleIcon width={20} fill={icons.primary} />}
            actionLabel={intl.formatMessage(reorderMessages.removeReport, { reportName: titleOf(report) })}
            onAction={() => remove(report)}
          />
        )}
      />
      <View style={[styles.divider, { backgroundColor: stroke.default.primary }]} />
      <SectionHeader title={intl.formatMessage(messages.available)} style={styles.header} />
      {available.map(({ id }, index) => (
        <Row
          key={id}
          title={titleOf(id)}
          height={rowHeight}
          isLast={index === available.length - 1}
          icon={<AddCircleIcon width={20} fill={icons.primary} />}
          actionLabel={intl.formatMessage(reorderMessages.addReport, { reportName: titleOf(id) })}
          onAction={() => add(id)}
        />
      ))}
    </>
  )
}

/**
 * Takes over EditableRow's props except the three that Row sets itself. The title is narrowed to a
 * string because Row wraps it in its own text style.
 */
type RowProps = Omit<ComponentProps<typeof EditableRow>, 'style' | 'lineStyle' | 'title'> & {
  title: string
  isLast: boolean
}

/**
 * Gives both lists the same look; only included rows pass a drag handle. The last row sends false
 * as its line style, so no separator style is applied beneath it. Titles are cut after two lines.
 */
function Row({ title, isLast, ...row }: RowProps) {
  const { background, text, stroke } = useSemanticColors()
  return (
    <EditableRow
      {...row}
      style={[styles.row, { backgroundColor: background.surface }]}
      lineStyle={!isLast && [styles.line, { backgroundColor: stroke.default.primary }]}
      title={
        <Text numberOfLines={2} style={[TYPOGRAPHY.bodyMediumEmphasized, { color: text.primary }]}>
          {title}
        </Text>
      }
    />
  )
}

const { padding } = dsSizes

/**
 * The header's padding and the line's margin use the same spacing6 value, so a change to one
 * should be matched in the other. The row's padding is 12 less, and its offset depends on that
 * same value.
 */
const styles = StyleSheet.create({
  header: { paddingHorizontal: padding.spacing6 },
  divider: { height: StyleSheet.hairlineWidth },
  // Aligns the icons with the page's margins; their touch targets extend into the margins.
  row: { paddingHorizontal: padding.spacing6 - 12 },
  line: { height: StyleSheet.hairlineWidth, marginHorizontal: padding.spacing6 },
})
