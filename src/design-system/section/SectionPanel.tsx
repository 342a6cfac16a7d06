/*
 * Stacks a section header, an optional date filter, a card around the children and an optional
 * footer chip. It returns a fragment, so the pieces become direct children of the parent and
 * follow its layout, including any gap it sets.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { ActionChip } from '../button/ActionChip'
import { DSCard, type DSCardVariant } from '../card/DSCard'
import { dsSizes } from '../tokens2026/dsSizes'
import { SectionHeader, type SectionHeaderProps } from './SectionHeader'
import { SegmentedDateFilter, type SegmentedDateFilterProps } from './SegmentedDateFilter'

export type SectionPanelProps = Pick<SectionHeaderProps, 'title' | 'rightSlot' | 'onPress'> & {
  cardVariant?: DSCardVariant
  dateFilter?: SegmentedDateFilterProps
  /**
   * Keeps the pieces aligned: it is padding on the header and filter but margin on the card and
   * chip, whose own boxes must be inset.
   */
  horizontalPadding?: number
  /** The chip under the card is shown only when both this and `onFooterPress` are set. */
  footerLabel?: string
  onFooterPress?: () => void
  children?: ReactNode
}

const { padding } = dsSizes

export function SectionPanel({
  title,
  rightSlot,
  onPress,
  cardVariant = 'default',
  dateFilter,
  horizontalPadding = padding.spacing5,
  footerLabel,
  onFooterPress,
  children,
}: SectionPanelProps) {
  // The header's `style` replaces its built-in horizontal padding, without which the title would
  // not follow a custom `horizontalPadding`.
  return (
    <>
      <SectionHeader
        title={title}
        rightSlot={rightSlot}
        onPress={onPress}
        style={{ paddingHorizontal: horizontalPadding }}
      />
      {dateFilter && (
        <View style={[styles.filter, { paddingHorizontal: horizontalPadding }]}>
          <SegmentedDateFilter {...dateFilter} />
        </View>
      )}
      <DSCard variant={cardVariant} style={{ marginHorizontal: horizontalPadding }}>
        {children}
      </DSCard>
      {footerLabel && onFooterPress ? (
        <ActionChip
          label={footerLabel}
          onPress={onFooterPress}
          style={{ marginHorizontal: horizontalPadding, marginTop: padding.spacing5 }}
        />
      ) : null}
    </>
  )
}

const styles = StyleSheet.create({
  filter: { paddingTop: padding.spacing3, paddingBottom: padding.spacing5 },
})
