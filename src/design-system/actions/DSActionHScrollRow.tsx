/*
 * Lays out action chips in one horizontally scrolling line, building an ActionChip from the plain
 * data of each action.
 */
import { ScrollView, StyleSheet } from 'react-native'
import { ActionChip, type ActionChipProps } from '../button/ActionChip'
import { dsSizes } from '../tokens2026/dsSizes'

export type DSActionHScrollRowProps = {
  actions: readonly (Pick<ActionChipProps, 'label' | 'disabled' | 'isDestructive'> & {
    /**
     * Serves as the React key and ends the chip's test ID, so it must be unique within the row.
     */
    id: string
    onPress: () => void
  })[]
  /**
   * Goes inside the scrolled content, so chips can still scroll up to the edges of the view.
   */
  contentPaddingHorizontal?: number
}

const { padding } = dsSizes

export function DSActionHScrollRow({
  actions,
  contentPaddingHorizontal = padding.spacing5,
}: DSActionHScrollRowProps) {
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      testID="action-hscroll-row"
      contentContainerStyle={[styles.row, { paddingHorizontal: contentPaddingHorizontal }]}
    >
      {actions.map(({ id, label, onPress, disabled, isDestructive }) => (
        <ActionChip
          key={id}
          label={label}
          onPress={onPress}
          disabled={disabled}
          isDestructive={isDestructive}
          testID={`action-chip-${id}`}
          style={styles.chip}
        />
      ))}
    </ScrollView>
  )
}

/**
 * The chip style is applied after ActionChip's own, so spacing6 replaces the spacing5 set there.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: padding.spacing3 },
  chip: { paddingHorizontal: padding.spacing6 },
})
