import { Pressable, StyleSheet, View } from 'react-native'
import { useIntl } from '@wisp/intl'
import LumoText from '@/design-system/classic/LumoText'
import { spacing } from '@/design-system/theme/spacing'
import { copyHint } from '@/ui/kit/CopyableRow'
import LumoBadge, { type BadgeSpec } from '@/ui/kit/LumoBadge'
import { useCopyToClipboard } from '@/ui/kit/useCopyToClipboard'

export type DetailRowSpec = {
  label: string
  /** A long press copies it. */
  value: string
  subvalue?: string
  badge?: BadgeSpec
}

export function CardDetailRow({ label, value, subvalue, badge }: DetailRowSpec) {
  const intl = useIntl()
  const copy = useCopyToClipboard()
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityHint={intl.formatMessage(copyHint)}
      testID="card-detail-row"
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

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing(2),
    paddingHorizontal: spacing(2),
    paddingVertical: spacing(1),
  },
  // Metadata may have a long name: its value needs room as well.
  label: { flexShrink: 0, maxWidth: '60%' },
  values: { flex: 1, alignItems: 'flex-end' },
  line: { flexDirection: 'row', alignItems: 'center', gap: spacing(1) },
  value: { flex: 1, textAlign: 'right' },
  subvalue: { textAlign: 'right' },
})
