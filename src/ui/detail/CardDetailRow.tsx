/*
 * Shows one label and value pair, with an optional badge and a smaller second line, and copies the
 * value on a long press. The row holds no layout logic of its own: `useRowStacking` picks one of
 * two style sheets with the same keys, and the same elements render with either.
 */
import { Pressable, StyleSheet, View } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { useRowStacking } from '@/design-system/row/rowLayout'
import { spacing } from '@/design-system/theme/spacing'
import { copyHint } from '@/ui/kit/CopyableRow'
import LumoBadge, { type BadgeSpec } from '@/ui/kit/LumoBadge'
import { useCopyToClipboard } from '@/ui/kit/useCopyToClipboard'
import { useIntl } from '@wisp/intl'

export type DetailRowSpec = {
  label: string
  /** A long press copies it. */
  value: string
  /**
   * An empty string counts as absent, so no blank line is drawn for it.
   */
  subvalue?: string
  badge?: BadgeSpec
}

export function CardDetailRow({ label, value, subvalue, badge }: DetailRowSpec) {
  const intl = useIntl()
  const copy = useCopyToClipboard()
  // Both sheets must define the same keys, since the markup below reads them without knowing which
  // one it got.
  const styles = useRowStacking().stackAccessories ? stacked : sideBySide
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityHint={intl.formatMessage(copyHint)}
      testID="card-detail-row"
      hitSlop={2}
      onLongPress={() => void copy(value)}
      style={styles.row}
    >
      {({ pressed }) => (
        <>
          <LumoText typography="body.medium" color="color.text.subdued" style={styles.label}>
            {label}
          </LumoText>
          <View style={styles.values}>
            <View style={styles.line}>
              <LumoText
                typography="body.medium.emphasized"
                color={pressed ? 'color.text.subdued' : 'color.text'}
                style={styles.value}
              >
                {value}
              </LumoText>
              {badge && <LumoBadge {...badge} />}
            </View>
            {subvalue ? (
              <LumoText typography="body.small" color="color.text.subdued" style={styles.subvalue}>
                {subvalue}
              </LumoText>
            ) : null}
          </View>
        </>
      )}
    </Pressable>
  )
}

/**
 * Shared by both sheets, so that a row keeps its insets when the layout switches.
 */
const padding = { paddingHorizontal: spacing(2), paddingVertical: spacing(1) }

/**
 * `values` grows to fill what the label leaves, which puts the right-aligned text at the row's
 * right edge whether it sits beside the label or has wrapped below it. The `maxWidth` of 100%
 * keeps either part from becoming wider than the row.
 */
const sideBySide = StyleSheet.create({
  // A value that does not fit beside its label moves below it, so that an e-mail address stays in one piece.
  row: { ...padding, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: spacing(2) },
  label: { maxWidth: '100%' },
  values: { flexGrow: 1, maxWidth: '100%' },
  line: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'flex-end',
    columnGap: spacing(1),
  },
  value: { flexShrink: 1, minWidth: 0, textAlign: 'right' },
  subvalue: { textAlign: 'right' },
})

/** For large text, where an id alone fills the line. */
const stacked = StyleSheet.create({
  row: padding,
  label: {},
  values: {},
  line: { flexDirection: 'row', alignItems: 'center', flexWrap: 'wrap', columnGap: spacing(1) },
  value: { maxWidth: '100%' },
  subvalue: {},
})
