/*
 * Lays out a section title and optional children on one line, with the children pushed to the far
 * end.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { spacing } from '@/design-system/theme/spacing'
import { SectionTitle } from '@/ui/kit/SectionTitle'

/** A section title with its actions at the end of the row. */
export function SectionTitleRow({ title, children }: { title: string; children?: ReactNode }) {
  return (
    <View style={styles.row}>
      <SectionTitle title={title} style={styles.title} />
      {children}
    </View>
  )
}

/**
 * The title may shrink, so a long one gives up width before it pushes the actions out.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginHorizontal: spacing(2),
    marginTop: spacing(2),
  },
  title: { flexShrink: 1 },
})
