/*
 * Draws a section heading, either as plain text or, when `onPress` is given, as a pressable row
 * that ends in a chevron. The same text element serves both forms, and the role and test ID go on
 * whichever element is outermost.
 */
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { wispColor } from '@/design-system/classic/wispColor'
import { ChevronRightIcon } from '@/design-system/icons/icons'
import { LumoPressable } from '@/design-system/modal/LumoPressable'
import { spacing } from '@/design-system/theme/spacing'
import { useTheme } from '@/design-system/theme/useTheme'

export type SectionTitleProps = {
  title: string
  /** Replaces the title's own paddings. */
  style?: StyleProp<TextStyle>
  /**
   * Its presence also changes the accessibility role from header to button.
   */
  onPress?: () => void
  testID?: string
}

export function SectionTitle({ title, style, onPress, testID }: SectionTitleProps) {
  const { isDark } = useTheme()
  // Without `style`, plain text gets both the side and the top padding, while pressable text gets
  // only the side padding because its row adds the top. With `style`, neither default is applied
  // in either form.
  const text = (
    <LumoText
      accessibilityRole={onPress ? undefined : 'header'}
      testID={onPress ? undefined : testID}
      typography="body.large.emphasized"
      color="color.text"
      style={[onPress && styles.shrinks, style ?? (onPress ? styles.inset : [styles.inset, styles.top])]}
    >
      {title}
    </LumoText>
  )
  // Must stay below `useTheme`, so that the hook runs on each render whether or not there is an
  // `onPress`.
  if (!onPress) return text
  return (
    <LumoPressable accessibilityRole="button" testID={testID} onPress={() => onPress()}>
      {({ pressed }) => (
        // The top padding is on the row, so that the chevron stays aligned with the title.
        <View style={[styles.row, !style && styles.top, pressed && styles.pressed]}>
          {text}
          <View style={styles.chevron}>
            <ChevronRightIcon
              width={spacing(1.5)}
              height={spacing(1.5)}
              fill={wispColor('color.icon', isDark)}
            />
          </View>
        </View>
      )}
    </LumoPressable>
  )
}

const styles = StyleSheet.create({
  inset: { paddingHorizontal: spacing(2) },
  shrinks: { flexShrink: 1 },
  top: { paddingTop: spacing(2) },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  pressed: { opacity: 0.5 },
  chevron: { marginRight: spacing(1) },
})
