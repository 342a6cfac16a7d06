/*
 * Draws a titled block of card activity in two looks that take the same props. Both decide in the
 * same order: a failure or the spinner while there is nothing to show, then the rows, then the
 * empty text. They differ in the way to the full list: the classic title becomes pressable only
 * once there are rows, while the new header shows its link whenever onViewAll is given.
 */
import type { ReactNode } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { DSCard } from '@/design-system/card/DSCard'
import { DSSectionHeader } from '@/design-system/section/DSSectionHeader'
import { spacing } from '@/design-system/theme/spacing'
import { useSemanticColors } from '@/design-system/theme/useTheme'
import { TYPOGRAPHY } from '@/design-system/tokens2026/constants'
import { dsSizes } from '@/design-system/tokens2026/dsSizes'
import { EmptyState } from '@/ui/kit/EmptyState'
import LumoSpinner from '@/ui/kit/LumoSpinner'
import { SectionTitle } from '@/ui/kit/SectionTitle'
import { ViewAll } from '@/ui/kit/ViewAll'
import { SectionFailure } from '@/ui/sections/SectionFailure'

type ActivitySectionProps = {
  title: string
  isLoading: boolean
  /**
   * Takes precedence over isLoading, and its fields are spread into SectionFailure, so their names
   * have to match that component's props.
   */
  failure: { text: string; onRetry: () => void } | null
  /** Opens the full list, which has more rows than the section. */
  onViewAll: (() => void) | undefined
  /** Null when there are none. */
  children: ReactNode
  emptyText: string
}

/** A section of the card page in the classic look, where the title itself leads to the full list. */
export function ClassicActivitySection(props: ActivitySectionProps) {
  const { title, isLoading, failure, onViewAll, children, emptyText } = props
  // Used only as a condition. An empty array counts as rows here and in the fallback below, so a
  // caller without rows has to pass null to get the empty text.
  const hasRows = !isLoading && !failure && children
  return (
    <View style={styles.classic}>
      <SectionTitle title={title} onPress={hasRows ? onViewAll : undefined} />
      {isLoading || failure ? (
        <Unfilled failure={failure} />
      ) : (
        <View style={styles.classicInset}>{children || <EmptyState text={emptyText} />}</View>
      )}
    </View>
  )
}

export function NewActivitySection(props: ActivitySectionProps) {
  const { title, isLoading, failure, onViewAll, children, emptyText } = props
  const { text } = useSemanticColors()
  return (
    <View>
      <DSSectionHeader
        title={title}
        rightSlot={onViewAll && <ViewAll variant="2026" accessibilitySection={title} onPress={onViewAll} />}
      />
      {isLoading || failure ? (
        <Unfilled failure={failure} />
      ) : (
        children || (
          <DSCard variant="dashed" style={styles.empty}>
            <Text style={[TYPOGRAPHY.labelMediumEmphasized, styles.emptyText, { color: text.primary }]}>
              {emptyText}
            </Text>
          </DSCard>
        )
      )}
    </View>
  )
}

/**
 * Rendered only while loading or after a failure, so a null failure means that loading is still
 * going on.
 */
const Unfilled = ({ failure }: Pick<ActivitySectionProps, 'failure'>) =>
  failure ? <SectionFailure {...failure} /> : <LumoSpinner style={styles.spinner} />

const { padding } = dsSizes

const styles = StyleSheet.create({
  classic: { gap: spacing(1) },
  classicInset: { paddingHorizontal: spacing(2) },
  spinner: { alignSelf: 'center', marginVertical: spacing(2) },
  empty: { marginHorizontal: padding.spacing6, paddingVertical: padding.spacing7 },
  emptyText: { textAlign: 'center' },
})
