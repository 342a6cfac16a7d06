import type { ReactNode } from 'react'
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'

type Props = {
  title: ReactNode
  height: number
  /** Without an icon there is no button, only its empty space. */
  icon: ReactNode
  actionLabel: string
  onAction: () => void
  handle?: ReactNode
  style: StyleProp<ViewStyle>
  /** The style of the divider below the row. */
  lineStyle: StyleProp<ViewStyle>
}

/** A row with an add or remove button, and optionally a drag handle. */
export function EditableRow({ title, height, icon, actionLabel, onAction, handle, style, lineStyle }: Props) {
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
