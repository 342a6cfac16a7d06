/*
 * Lays out a sheet's title and close button in one of two ways. In the plain one the title fills
 * the row and pushes a bare cross to its end. In the circular one the title is centred, and a
 * round, bordered button sits at the right, positioned absolutely so that it does not shift the
 * title.
 */
import { Pressable, type StyleProp, StyleSheet, type TextStyle, View } from 'react-native'
import { message, useIntl } from '@wisp/intl'
import LumoText from '@/design-system/classic/LumoText'
import { wispColor } from '@/design-system/classic/wispColor'
import { CancelIcon } from '@/design-system/icons/icons'
import { TITLE_MAX_FONT_SCALE } from '@/design-system/row/rowLayout'
import { spacing } from '@/design-system/theme/spacing'
import { useTheme } from '@/design-system/theme/useTheme'

type SheetHeaderProps = {
  title?: string
  titleStyle?: StyleProp<TextStyle>
  isCircular: boolean
  onClose: () => void
}

const close = message({ id: 'tillbook_app.components.bottomSheet.close', defaultMessage: 'Close' })

export function SheetHeader({ title, titleStyle, isCircular, onClose }: SheetHeaderProps) {
  const { isDark } = useTheme()
  const intl = useIntl()
  // Without a title the plain layout still needs an empty flexible view, or `space-between` would
  // put the lone cross at the start of the row. The circular button has a fixed position and needs
  // no such spacer. `hitSlop` widens the touch area, since the icon itself measures only 16
  // points.
  return (
    <View style={[styles.header, isCircular ? styles.centred : styles.spread]}>
      {title ? (
        <LumoText
          accessibilityRole="header"
          typography="heading.large"
          maxFontSizeMultiplier={TITLE_MAX_FONT_SCALE}
          color="color.text"
          style={[isCircular ? styles.centredTitle : styles.title, titleStyle]}
        >
          {title}
        </LumoText>
      ) : (
        !isCircular && <View style={styles.title} />
      )}
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={intl.formatMessage(close)}
        hitSlop={10}
        onPress={onClose}
        style={({ pressed }) => [
          isCircular ? [styles.circle, { borderColor: wispColor('color.border', isDark) }] : styles.cross,
          pressed && styles.pressed,
        ]}
      >
        <CancelIcon width={16} height={16} fill={wispColor('color.icon', isDark)} />
      </Pressable>
    </View>
  )
}

/**
 * Also sets the title's side margins, so a change here keeps the title clear of the button.
 */
const circleSize = 44
/**
 * A minimum, not a fixed height: a title that wraps can make the header taller. The button's top
 * offset is (48 - 44) / 2 = 2, which centres it in a header of the minimum height.
 */
const circularHeaderHeight = 48

const styles = StyleSheet.create({
  header: {
    flexShrink: 0,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: spacing(2),
    paddingBottom: spacing(2),
  },
  spread: { justifyContent: 'space-between' },
  centred: { justifyContent: 'center', minHeight: circularHeaderHeight, paddingBottom: 0, zIndex: 1 },
  title: { flex: 1, paddingRight: spacing(1) },
  // Margins clear the close button, on both sides so that the title stays centred.
  centredTitle: { flexShrink: 1, marginHorizontal: circleSize + spacing(1), textAlign: 'center' },
  cross: { padding: spacing(0.5) },
  circle: {
    position: 'absolute',
    right: spacing(2),
    top: (circularHeaderHeight - circleSize) / 2,
    width: circleSize,
    height: circleSize,
    borderRadius: circleSize / 2,
    borderWidth: 1,
    alignItems: 'center',
    justifyContent: 'center',
  },
  pressed: { opacity: 0.7 },
})
