import { type ReactNode, useEffect, useRef } from 'react'
import {
  ScrollView,
  type ScrollViewProps,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { scrollRegionProps } from '@/platform/accessibilityProps'
import { useDSNativeBottomSheetHideSettingsButton } from '@/session/access/useNewUI'
import { useIsInternal } from '@/session/records/useIsInternal'
import { useSerializedNativePresentation } from '../modal/useSerializedNativePresentation'
import { useSemanticColors } from '../theme/useTheme'
import LumoAndroidToastHost from '../toast/LumoAndroidToastHost'
import { dsSizes } from '../tokens2026/dsSizes'
import { BottomSheetModal } from './BottomSheetModal'
import type { BottomSheetMethods } from './createSheetController'
import { DSNativeBottomSheetHeader } from './DSNativeBottomSheetHeader'
import { DSNativeBottomSheetSettingsButton } from './DSNativeBottomSheetSettingsButton'

/** Props that content with its own scrolling must spread onto its outer view and its list. */
export type SheetContentProps = {
  containerStyle?: StyleProp<ViewStyle>
  scrollProps: Pick<ScrollViewProps, 'nestedScrollEnabled' | 'style'>
}

export type DSNativeBottomSheetProps = {
  /** Controlled by the caller. If the caller ignores `onRequestClose`, the sheet reopens. */
  visible: boolean
  onRequestClose: () => void
  /** Called once per presentation, after the sheet has closed. */
  onDismiss?: () => void
  dismissible?: boolean
  backgroundColor?: string
  /** Opens at half height and can be dragged up; otherwise the sheet is as tall as its content. */
  expandable?: boolean
  title?: string
  /** Replaces the default header built from `title`. */
  header?: ReactNode
  headerTestIDPrefix?: string
  content: ReactNode | ((props: SheetContentProps) => ReactNode)
  footer?: ReactNode
  /** A key that changes with the content's height. Unused here: this sheet resizes to its content by itself. */
  contentMeasurementKey?: string | number
  showToastHost?: boolean
  /** False disables dragging the sheet, for content that has its own drag gestures. */
  androidSheetGesturesEnabled?: boolean
}

const halfAndFull = ['50%', '100%']

export function DSNativeBottomSheet({
  visible,
  onRequestClose,
  onDismiss,
  dismissible = true,
  backgroundColor,
  expandable = false,
  title,
  header,
  headerTestIDPrefix,
  content,
  footer,
  showToastHost = false,
  androidSheetGesturesEnabled = true,
}: DSNativeBottomSheetProps) {
  const { background } = useSemanticColors()
  const { bottom } = useSafeAreaInsets()
  const sheet = useRef<BottomSheetMethods>(null)
  const { nativeVisible, presentationId, closing, requestClose, handleDismiss } =
    useSerializedNativePresentation(visible, () => onDismiss?.())

  useEffect(() => {
    if (nativeVisible) sheet.current?.present()
    else if (closing) sheet.current?.dismiss()
  }, [nativeVisible, closing, presentationId])

  const handleGone = () => {
    // `requestClose` returns false when the caller closed the sheet itself, so no callback is needed.
    if (requestClose(presentationId)) onRequestClose()
    handleDismiss(presentationId)
  }

  const bottomPadding = { paddingBottom: Math.max(bottom, padding.spacing5) }
  const fit = expandable ? styles.fills : styles.shrinks
  return (
    <BottomSheetModal
      ref={sheet}
      snapPoints={expandable ? halfAndFull : undefined}
      enablePanDownToClose={dismissible && androidSheetGesturesEnabled}
      backgroundStyle={{ backgroundColor }}
      scrimColor={background.backdrop}
      contentBottomPadding={typeof content === 'function' && !footer ? bottom : 0}
      onDismiss={handleGone}
    >
      {header ??
        (title !== undefined && (
          <View testID={headerTestIDPrefix && `${headerTestIDPrefix}-header`} style={styles.header}>
            <DSNativeBottomSheetHeader title={title} onClose={onRequestClose} />
          </View>
        ))}
      {typeof content === 'function' ? (
        content({ containerStyle: fit, scrollProps: { nestedScrollEnabled: true } })
      ) : (
        <ScrollView
          {...scrollRegionProps}
          nestedScrollEnabled
          keyboardShouldPersistTaps="handled"
          style={fit}
          contentContainerStyle={!footer && bottomPadding}
        >
          {content}
        </ScrollView>
      )}
      {footer && <View style={[styles.footer, bottomPadding]}>{footer}</View>}
      <SettingsGear onNavigate={onRequestClose} />
      {showToastHost && <LumoAndroidToastHost active={visible} isAboveKeyboard />}
    </BottomSheetModal>
  )
}

/** For internal users: a shortcut to the settings that affect every sheet. */
function SettingsGear({ onNavigate }: { onNavigate: () => void }) {
  const isInternal = useIsInternal()
  const isHidden = useDSNativeBottomSheetHideSettingsButton()
  if (!isInternal || isHidden) return null
  return (
    <View style={styles.gear}>
      <DSNativeBottomSheetSettingsButton onNavigate={onNavigate} />
    </View>
  )
}

const { padding } = dsSizes

const styles = StyleSheet.create({
  fills: { flex: 1 },
  shrinks: { flexGrow: 0, flexShrink: 1 },
  header: { flexShrink: 0, paddingTop: padding.spacing3 },
  footer: {
    flexDirection: 'row',
    flexShrink: 0,
    gap: padding.spacing3,
    paddingHorizontal: padding.spacing5,
    paddingTop: padding.spacing4,
  },
  // Beside the grabber, clear of the header and of the round corner.
  gear: { position: 'absolute', top: -padding.spacing4, right: padding.spacing8 },
})
