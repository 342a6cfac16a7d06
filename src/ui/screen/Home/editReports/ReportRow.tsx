import type { ReactNode } from 'react'
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'

type Props = {
  title: ReactNode
  height: number
  /** Without one there is nothing to press, only its room. */
  icon: ReactNode
  actionLabel: string
  onAction: () => void
  handle?: ReactNode
  style: StyleProp<ViewStyle>
  /** Of the line below. */
  lineStyle: StyleProp<ViewStyle>
}

/** A report that can be added or removed, and dragged where it has a handle. */
export function ReportRow({ title, height, icon, actionLabel, onAction, handle, style, lineStyle }: Props) {
  return (
    <View style={[styles.row, { height }, style]}>
      {icon ? (
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={actionLabel}
          onPress={onAction}
          style={({ pressed }) => [styles.action, pressed && styles.pressed]}
        >
          {icon}
        </Pressable>
      ) : (
        <View style={styles.action} />
      )}
      <View style={styles.title}>{title}</View>
      {handle}
      <View style={[styles.line, lineStyle]} />
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  action: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  pressed: { opacity: 0.7 },
  title: { flex: 1 },
  line: { position: 'absolute', left: 0, right: 0, bottom: 0 },
})
