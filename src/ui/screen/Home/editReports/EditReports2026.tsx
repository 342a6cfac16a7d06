/*
 * Shows the report editor in one of two sheets, chosen by a flag. Both wrap the same sections in a
 * gesture root and an animated scroll view, and hand the scroll view's ref down so that the
 * reorderable list can work with it. They differ in how they close, in their insets and in whether
 * dragging a row suspends the sheet's own gestures.
 */
import { useState } from 'react'
import { Platform, type ScrollView, StyleSheet, Text, View } from 'react-native'
import { GestureHandlerRootView } from 'react-native-gesture-handler'
import Animated, { useAnimatedRef } from 'react-native-reanimated'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { IconButton2026 } from '@/design-system/button/IconButton2026'
import { CancelIcon } from '@/design-system/icons/icons'
import LumoModal from '@/design-system/modal/LumoModal'
import { DSNativeBottomSheet } from '@/design-system/sheet/DSNativeBottomSheet'
import { Grabber } from '@/design-system/sheet/Grabber'
import { spacing } from '@/design-system/theme/spacing'
import { useSemanticColors } from '@/design-system/theme/useTheme'
import { TYPOGRAPHY } from '@/design-system/tokens2026/constants'
import { dsSizes } from '@/design-system/tokens2026/dsSizes'
import { useIntl } from '@wisp/intl'
import { editReportsMessages } from './editReportsMessages'
import { EditReportsSections } from './EditReportsSections'

type Props = {
  visible: boolean
  /** Called when the user closes the sheet with a button, a gesture or Back. */
  onClose: () => void
  dsNativeBottomSheetEnabled?: boolean
}

/** A sheet for selecting and ordering the account's reports. Every change is saved immediately. */
export function EditReports2026({ visible, onClose, dsNativeBottomSheetEnabled = false }: Props) {
  // The two branches are different component types, so a change of the flag while the sheet is
  // open remounts the content.
  return dsNativeBottomSheetEnabled ? (
    <InNativeSheet visible={visible} onClose={onClose} />
  ) : (
    <InPageSheet visible={visible} onClose={onClose} />
  )
}

/**
 * The sheet supplies the container style and scroll props, which must reach the root and the
 * scroll view. The ref comes after the spread, so it wins over one in scrollProps. The header gets
 * no onClose here and so shows no close button.
 */
function InNativeSheet({ visible, onClose }: Props) {
  const { background } = useSemanticColors()
  const scroller = useAnimatedRef<ScrollView>()
  // The list reports the start and end of a drag through this setter. Android sheet gestures are
  // off meanwhile, so that moving a row does not also move the sheet.
  const [isDragging, setIsDragging] = useState(false)
  return (
    <DSNativeBottomSheet
      visible={visible}
      onRequestClose={onClose}
      backgroundColor={background.surface}
      androidSheetGesturesEnabled={!isDragging}
      content={({ containerStyle, scrollProps }) => (
        <GestureHandlerRootView style={containerStyle}>
          <Header />
          <Animated.ScrollView {...scrollProps} ref={scroller}>
            <EditReportsSections scroller={scroller} onDragChange={setIsDragging} />
          </Animated.ScrollView>
        </GestureHandlerRootView>
      )}
    />
  )
}

/**
 * Handles its own safe areas: padding at the top and a spacer after the last row. The spacer takes
 * the larger of the bottom inset and spacing(2), so a device with an inset of 0 still gets some
 * room there.
 */
function InPageSheet({ visible, onClose }: Props) {
  const { background } = useSemanticColors()
  const insets = useSafeAreaInsets()
  // An iPhone's page sheet begins below the status bar; elsewhere it fills the screen.
  const top = Platform.OS === 'ios' ? 0 : insets.top
  const scroller = useAnimatedRef<ScrollView>()
  return (
    <LumoModal visible={visible} animationType="slide" presentationStyle="pageSheet" onRequestClose={onClose}>
      <GestureHandlerRootView style={[styles.page, { backgroundColor: background.surface, paddingTop: top }]}>
        <Grabber />
        <Header onClose={onClose} />
        <Animated.ScrollView ref={scroller} bounces={false} scrollIndicatorInsets={{ bottom: insets.bottom }}>
          <EditReportsSections scroller={scroller} />
          <View style={{ height: Math.max(insets.bottom, spacing(2)) }} />
        </Animated.ScrollView>
      </GestureHandlerRootView>
    </LumoModal>
  )
}

/**
 * The close button appears only when onClose is given. It is positioned absolutely, so it takes no
 * space and the title stays centred with or without it.
 */
function Header({ onClose }: { onClose?: () => void }) {
  const intl = useIntl()
  const { text } = useSemanticColors()
  return (
    <View style={styles.header}>
      <Text role="heading" style={[TYPOGRAPHY.headingHeading, { color: text.primary }]}>
        {intl.formatMessage(editReportsMessages.title)}
      </Text>
      {onClose && (
        <IconButton2026
          variant="tertiary"
          icon={<CancelIcon width={14} fill={text.primary} />}
          accessibilityLabel={intl.formatMessage(editReportsMessages.close)}
          hitSlop={8}
          onPress={onClose}
          style={styles.close}
        />
      )}
    </View>
  )
}

const { padding } = dsSizes

/**
 * The close style sets no top, so the header's justifyContent centres the button vertically. At
 * the minimum height of 44, the 36-high button leaves 4 above and below.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  header: {
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: padding.spacing9,
  },
  close: { position: 'absolute', right: padding.spacing6, width: 36, height: 36 },
})
