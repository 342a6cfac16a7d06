/*
 * Lets the user type a question and hands it to the chat. The text is local state, while the
 * chat's store decides whether typing and sending are possible. A press passes the raw text to
 * sendMirrelMessage, which trims and checks it, and the field is emptied only when that returns
 * true.
 */
import { type RefObject, useState } from 'react'
import { Pressable, StyleSheet, type TextInput } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { Surface } from '@/design-system/classic/Surface'
import { wispColor } from '@/design-system/classic/wispColor'
import { ArrowUpIcon } from '@/design-system/icons/icons'
import { TITLE_MAX_FONT_SCALE } from '@/design-system/row/rowLayout'
import { spacing } from '@/design-system/theme/spacing'
import { useTheme } from '@/design-system/theme/useTheme'
import { useFloatingTabBarInset } from '@/navigation/tabs/useFloatingTabBarInset'
import StickyFormFooter from '@/ui/flow/StickyFormFooter'
import { useKeyboardWillChange } from '@/ui/flow/useKeyboardWillChange'
import LumoTextInput from '@/ui/kit/LumoTextInput'
import { useIntl } from '@wisp/intl'
import { isChatBusy, type MirrelChat } from '../conversation/MirrelChat'
import { mirrelMessages } from '../mirrelMessages'

/**
 * The ref is created by the caller, which can thereby reach the native input.
 */
type Props = { chat: MirrelChat; inputRef: RefObject<TextInput | null> }

/** Keeps its unsent text when a conversation is opened or a new one begins. */
export function MirrelComposer({ chat, inputRef }: Props) {
  const intl = useIntl()
  const { isDark } = useTheme()
  // MirrelChatScreen renders the composer outside its choice between introduction and list, so
  // this state outlives a change from one to the other.
  const [text, setText] = useState('')
  const isBusy = chat.useSelector(isChatBusy)
  // Only the loading of a past conversation changes the placeholder. While an answer is awaited
  // the field is disabled too, but keeps the usual wording.
  const isPreparing = chat.useSelector(({ isLoadingConversation }) => isLoadingConversation)
  const tabBarInset = useFloatingTabBarInset()
  const isKeyboardShown = useKeyboardWillChange()
  // Matches the check in sendMirrelMessage, so the button looks disabled exactly when a question
  // of blanks or a busy chat would be refused. The chat still checks for itself, since a second
  // tap can arrive before this value is rendered again.
  const canSend = !isBusy && text.trim() !== ''
  // Doubles as the field's accessibility label, so a screen reader hears of the loading as well.
  const placeholder = intl.formatMessage(
    mirrelMessages[isPreparing ? 'preparingPlaceholder' : 'inputPlaceholder'],
  )
  // The bottom padding makes room for the floating tab bar only while the keyboard is hidden; with
  // the keyboard up it falls back to spacing(1), which is also the minimum. A refused question
  // leaves the text in place, because setText runs only after a true result.
  return (
    <StickyFormFooter
      style={[
        styles.footer,
        { backgroundColor: wispColor('color.background.offset', isDark) },
        { paddingBottom: Math.max(spacing(1), isKeyboardShown ? 0 : tabBarInset) },
      ]}
    >
      <Surface style={[styles.row, { borderColor: wispColor('color.border', isDark) }]}>
        <LumoTextInput
          ref={inputRef}
          multiline
          color="color.text"
          value={text}
          onChangeText={setText}
          placeholder={placeholder}
          accessibilityLabel={placeholder}
          editable={!isBusy}
          style={styles.input}
        />
        <Pressable
          role="button"
          accessibilityLabel={intl.formatMessage(mirrelMessages.sendMessageAccessibilityLabel)}
          aria-disabled={!canSend}
          disabled={!canSend}
          hitSlop={4}
          onPress={() => chat.sendMirrelMessage(text) && setText('')}
          style={({ pressed }) => [
            styles.send,
            {
              backgroundColor: wispColor(
                canSend ? 'color.background.action.primary' : 'color.background.offset',
                isDark,
              ),
            },
            pressed && styles.pressed,
          ]}
        >
          <ArrowUpIcon
            width={16}
            height={16}
            fill={wispColor(canSend ? 'color.icon.onAction.primary.pressed' : 'color.icon.subdued', isDark)}
          />
        </Pressable>
      </Surface>
      <LumoText
        maxFontSizeMultiplier={TITLE_MAX_FONT_SCALE}
        typography="body.small"
        color="color.text.subdued"
        style={styles.disclaimer}
      >
        {intl.formatMessage(mirrelMessages.disclaimer)}
      </LumoText>
    </StickyFormFooter>
  )
}

/**
 * The field grows with its lines up to maxHeight, and flex-end keeps the button at the bottom
 * beside the last line. The button is a circle of 40, which the hitSlop of 4 on each side extends
 * to a touch area of 48.
 */
const styles = StyleSheet.create({
  footer: { gap: spacing(1), paddingHorizontal: spacing(2), paddingTop: spacing(1) },
  row: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    borderWidth: 1,
    borderRadius: spacing(2.5),
    padding: spacing(0.75),
  },
  input: { flex: 1, minHeight: spacing(10), maxHeight: spacing(12), borderWidth: 0 },
  send: { width: 40, height: 40, borderRadius: 20, alignItems: 'center', justifyContent: 'center' },
  pressed: { opacity: 0.7 },
  disclaimer: { textAlign: 'center' },
})
