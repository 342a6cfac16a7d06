/*
 * A text field with a round send button. The draft and the focus flag are local state, while the
 * messages and the loading flag come from the assistant context and decide the placeholder and
 * whether typing and sending are possible. Sending hands the trimmed text to onSendMessage and
 * empties the field.
 */
import { useState } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import { wispColor } from '@/design-system/classic/wispColor'
import { ArrowUpIcon } from '@/design-system/icons/icons'
import { spacing } from '@/design-system/theme/spacing'
import { useTheme } from '@/design-system/theme/useTheme'
import LumoTextInput from '@/ui/kit/LumoTextInput'
import { playLightImpact } from '@/ui/kit/playLightImpact'
import { useIntl } from '@wisp/intl'
import { assistantMessages } from './assistantMessages'
import { useAssistant } from './AssistantProvider'

export function ChatInput({ onSendMessage }: { onSendMessage: (text: string) => void }) {
  const intl = useIntl()
  const { isDark } = useTheme()
  const { messages, loading } = useAssistant()
  // The draft is kept outside the conversation, so clearing the messages does not clear what has
  // been typed.
  const [text, setText] = useState('')
  const [isFocused, setIsFocused] = useState(false)
  // Blank text counts as empty: three spaces leave the button disabled. While a reply is awaited
  // both the button and the field are locked, so one question is handled at a time.
  const canSend = !loading && text.trim() !== ''
  // The wording changes once the conversation has a message. It also serves as the field's
  // accessible name, so that name changes with it.
  const placeholder = intl.formatMessage(
    assistantMessages[messages.length > 0 ? 'inputPlaceholderReply' : 'inputPlaceholder'],
  )
  // Black on white, the other way round in the dark theme.
  const [circle, arrow] = isDark ? ['#FFFFFF', '#000000'] : ['#000000', '#FFFFFF']
  // The border colour shows the focus here because the input's own border is set to 0.
  return (
    <View
      style={[
        styles.row,
        { borderColor: wispColor(isFocused ? 'color.icon.feedback.info' : 'color.border', isDark) },
      ]}
    >
      <LumoTextInput
        size="medium"
        color="color.text"
        value={text}
        onChangeText={setText}
        placeholder={placeholder}
        accessibilityLabel={placeholder}
        editable={!loading}
        onFocus={() => setIsFocused(true)}
        onBlur={() => setIsFocused(false)}
        style={styles.input}
      />
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={intl.formatMessage(assistantMessages.send)}
        aria-disabled={!canSend}
        disabled={!canSend}
        hitSlop={6}
        onPress={() => {
          playLightImpact()
          // The callback gets the text without outer spaces, so ' Ben Osei ' is sent as 'Ben
          // Osei'. The field is emptied at once, without waiting for the reply.
          onSendMessage(text.trim())
          setText('')
        }}
        style={({ pressed }) => [
          styles.send,
          {
            backgroundColor: canSend ? circle : wispColor('color.background.action.primary.disabled', isDark),
          },
          pressed && styles.pressed,
        ]}
      >
        <ArrowUpIcon width={16} height={16} fill={canSend ? arrow : '#FFFFFF'} />
      </Pressable>
    </View>
  )
}

/**
 * The send button is 32 points wide, and its hit slop of 6 on each side brings the touch area to
 * 44.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing(1),
    borderWidth: 1,
    borderRadius: spacing(3),
    padding: spacing(0.75),
  },
  // Without the minimum, a browser's field takes its own width.
  input: { flex: 1, minWidth: 0, borderWidth: 0, minHeight: 32, paddingVertical: 0 },
  send: { width: 32, height: 32, borderRadius: 16, alignItems: 'center', justifyContent: 'center' },
  pressed: { opacity: 0.6 },
})
