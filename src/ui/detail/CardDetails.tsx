import { StyleSheet } from 'react-native'
import { Surface } from '@/design-system/classic/Surface'
import { wispColor } from '@/design-system/classic/wispColor'
import { spacing } from '@/design-system/theme/spacing'
import { getThemeStyles, useThemeStyles } from '@/design-system/theme/useThemeStyles'
import { CardDetailRow, type DetailRowSpec } from './CardDetailRow'

/** An object's main fields, at the top of its classic detail screen. */
export function CardDetails({ rows }: { rows: readonly DetailRowSpec[] }) {
  const styles = useThemeStyles(themes)
  return (
    <Surface style={styles.block}>
      {rows.map((row, index) => (
        // The index is in the key because labels can repeat, as with two fees of the same name.
        <CardDetailRow key={`${index} ${row.label}`} {...row} />
      ))}
    </Surface>
  )
}

const themes = getThemeStyles((isDark) =>
  StyleSheet.create({
    block: {
      paddingVertical: spacing(2),
      borderBottomWidth: StyleSheet.hairlineWidth,
      borderBottomColor: wispColor('color.border', isDark),
    },
  }),
)
