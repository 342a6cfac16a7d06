import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { Platform, ScrollView, StyleSheet, View } from 'react-native'
import { message, useIntl } from '@wisp/intl'
import LumoText from '@/design-system/classic/LumoText'
import { Surface } from '@/design-system/classic/Surface'
import LumoModal from '@/design-system/modal/LumoModal'
import { spacing } from '@/design-system/theme/spacing'
import { TITLE_MAX_FONT_SCALE } from '@/design-system/row/rowLayout'
import { getModalClosingTime } from '@/navigation/modalClosingTime'
import { scrollRegionProps } from '@/platform/accessibilityProps'
import { useTouchPause } from '@/platform/touchPause'
import { doubleTapPause } from '@/platform/touchPause.types'
import LumoPressableText from './LumoPressableText'

export type LumoConfirmDialogProps = {
  /** The caller must hide the dialog at the start of both callbacks. */
  isVisible: boolean
  title?: string
  message?: string
  confirmText: string
  onConfirm: () => void
  dismissText?: string
  onDismiss: () => void
  confirmActionStyle?: 'default' | 'destructive'
}

const cancelLabel = message({
  id: 'tillbook_app.components.confirmDialog.cancelButtonLabel',
  defaultMessage: 'Cancel',
})

export default function LumoConfirmDialog({
  isVisible,
  title,
  message: text,
  confirmText,
  onConfirm,
  dismissText,
  onDismiss,
  confirmActionStyle,
}: LumoConfirmDialogProps) {
  const { isAnswered, answer, handleGone } = useAnswer()
  const isOpen = isVisible && !isAnswered
  return (
    <LumoModal
      accessibilityLabel={title || text}
      visible={isOpen}
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      animationType="fade"
      onRequestClose={onDismiss}
      onDismiss={handleGone}
    >
      <View style={styles.overlay}>
        <Surface style={styles.dialog}>
          {/* With large text the texts scroll, so that the buttons stay on screen. */}
          <ScrollView {...scrollRegionProps} alwaysBounceVertical={false} style={styles.texts}>
            {title ? (
              <LumoText
                accessibilityRole="header"
                typography="heading.medium"
                color="color.text"
                maxFontSizeMultiplier={TITLE_MAX_FONT_SCALE}
                style={styles.title}
              >
                {title}
              </LumoText>
            ) : null}
            {text ? (
              <LumoText typography="body.medium" color="color.text" style={styles.message}>
                {text}
              </LumoText>
            ) : null}
          </ScrollView>
          <DialogButtons
            isOpen={isOpen}
            dismissText={dismissText}
            confirmText={confirmText}
            confirmActionStyle={confirmActionStyle}
            onDismiss={() => answer(onDismiss)}
            onConfirm={() => answer(onConfirm)}
          />
        </Surface>
      </View>
    </LumoModal>
  )
}

/**
 * On iOS, a button acts once the dialog has gone. Until then no other window can open, and if the screen beneath closed,
 * its dead picture would stay.
 */
function useAnswer() {
  const [isAnswered, setIsAnswered] = useState(false)
  const pending = useRef<{ act: () => void; timer: ReturnType<typeof setTimeout> }>(undefined)

  const handleGone = () => {
    if (!pending.current) return
    const { act, timer } = pending.current
    pending.current = undefined
    clearTimeout(timer)
    setIsAnswered(false)
    act()
  }
  const answer = (act: () => void) => {
    if (Platform.OS !== 'ios') return act()
    if (pending.current) return
    setIsAnswered(true)
    // The dismissal may go unreported, for instance when the password form had already hidden the dialog.
    pending.current = { act, timer: setTimeout(handleGone, getModalClosingTime()) }
  }

  // A dialog that is removed with its screen reports nothing either.
  const handleRemoval = useEffectEvent(handleGone)
  useEffect(() => () => handleRemoval(), [])

  return { isAnswered, answer, handleGone }
}

type DialogButtonsProps = Pick<
  LumoConfirmDialogProps,
  'confirmText' | 'onConfirm' | 'dismissText' | 'onDismiss' | 'confirmActionStyle'
> & {
  /** Pass it if the buttons may stay mounted while the dialog is closed. */
  isOpen?: boolean
}

export function DialogButtons({
  isOpen = true,
  confirmText,
  onConfirm,
  dismissText,
  onDismiss,
  confirmActionStyle = 'default',
}: DialogButtonsProps) {
  const intl = useIntl()
  // The dialog may open beneath the finger, between the taps of a double tap.
  const guard = useTouchPause(doubleTapPause, isOpen)
  const tone = confirmActionStyle === 'destructive' ? 'destructive' : 'primary'
  return (
    <View {...guard} style={styles.buttons}>
      <LumoPressableText
        typography="label.medium.emphasized"
        color="color.text.action.primary"
        onPress={onDismiss}
        style={styles.button}
        textStyle={styles.label}
      >
        {dismissText ?? intl.formatMessage(cancelLabel)}
      </LumoPressableText>
      <LumoPressableText
        typography="label.medium.emphasized"
        color={`color.text.action.${tone}`}
        onPress={onConfirm}
        style={styles.button}
        textStyle={styles.label}
      >
        {confirmText}
      </LumoPressableText>
    </View>
  )
}

const styles = StyleSheet.create({
  overlay: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    padding: spacing(4),
    backgroundColor: 'rgba(0, 0, 0, 0.5)',
  },
  dialog: { width: '100%', maxWidth: 400, maxHeight: '100%', borderRadius: 12, padding: spacing(3) },
  texts: { flexGrow: 0 },
  title: { marginBottom: spacing(2) },
  message: { marginBottom: 16 },
  // The buttons wrap onto separate lines with long labels or large text.
  buttons: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'flex-end',
    columnGap: spacing(4),
    rowGap: spacing(3),
    marginTop: spacing(2),
  },
  button: { maxWidth: '100%' },
  label: { textAlign: 'right' },
})
