/*
 * Draws the title row of a sheet with a close button at its end. The title takes all the free
 * width in both layouts. The circular layout also puts a spacer before it, as wide as the button
 * after it, so that the centred text sits in the middle of the sheet.
 */
import { useIntl, message } from '@wisp/intl'
import { Pressable, type StyleProp, StyleSheet, type TextStyle, View } from 'react-native'
import LumoText from '../classic/LumoText'
import { wispColor } from '../classic/wispColor'
import { CancelIcon } from '../icons/icons'
import { TITLE_MAX_FONT_SCALE } from '../row/rowLayout'
import { spacing } from '../theme/spacing'
import { useTheme } from '../theme/useTheme'
import { NEW_UI_2026_FONT_FAMILY } from '../tokens2026/constants'

export type DSNativeBottomSheetHeaderProps = {
  /**
   * Without a title, an empty text with the same style is drawn; its `flex: 1` keeps the close
   * button at the end of the row.
   */
  title?: string
  titleStyle?: StyleProp<TextStyle>
  onClose: () => void
  /** "circular" centres the title. */
  closeButtonStyle?: 'default' | 'circular'
}

/**
 * Read out by screen readers, since the button shows just an icon.
 */
const closeMessage = message({
  id: 'tillbook_app.dsNativeBottomSheetHeader.close',
  defaultMessage: 'Close',
})

export function DSNativeBottomSheetHeader({
  title,
  titleStyle,
  onClose,
  closeButtonStyle = 'default',
}: DSNativeBottomSheetHeaderProps) {
  const intl = useIntl()
  const { isDark } = useTheme()
  const isCircular = closeButtonStyle === 'circular'
  // Later entries win: the centred style removes the right padding, which would shift the text to
  // the left, and the caller's `titleStyle` can override both.
  const style = [styles.title, isCircular && styles.centredTitle, titleStyle]
  return (
    <View testID="dsNativeBottomSheetHeader" style={[styles.header, isCircular && styles.circularHeader]}>
      {isCircular && <View style={styles.spacer} />}
      {title ? (
        <LumoText
          accessibilityRole="header"
          typography="heading.large"
          color="color.text"
          numberOfLines={1}
          maxFontSizeMultiplier={TITLE_MAX_FONT_SCALE}
          style={style}
        >
          {title}
        </LumoText>
      ) : (
        <LumoText style={style} />
      )}
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={intl.formatMessage(closeMessage)}
        hitSlop={spacing(1)}
        onPress={onClose}
        style={[
          styles.close,
          isCircular && [styles.circle, { borderColor: wispColor('color.border', isDark) }],
        ]}
      >
        <CancelIcon width={16} fill={wispColor('color.icon', isDark)} />
      </Pressable>
    </View>
  )
}

/**
 * Shared by the spacer and the round button, which must be equally wide to centre the title. React
 * Native counts padding and border as part of the width, so the button stays 44 wide; half of
 * that, 22, as the radius makes it a circle.
 */
const circleSize = 44

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: spacing(2),
    paddingBottom: spacing(2),
  },
  circularHeader: { justifyContent: 'center', flexShrink: 0 },
  spacer: { width: circleSize, height: circleSize },
  title: {
    flex: 1,
    paddingRight: spacing(1),
    // The sheet uses the 2026 fonts, where the font file determines the weight.
    fontFamily: NEW_UI_2026_FONT_FAMILY.semiBold,
    fontWeight: 'normal',
    letterSpacing: -0.4,
  },
  centredTitle: { textAlign: 'center', paddingRight: 0 },
  close: { padding: spacing(0.5) },
  circle: {
    width: circleSize,
    height: circleSize,
    borderRadius: circleSize / 2,
    borderWidth: 1,
    alignItems: 'center',
    justifyContent: 'center',
  },
})
