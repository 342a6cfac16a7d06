/*
 * Lays out the chat: header, then either the welcome or the message list, then the input with its
 * disclaimer. Shared state comes from the assistant context, so the screen must be rendered inside
 * AssistantProvider. Tile presses and typed text go to the handlers of useAssistantConversation,
 * and the messages they add bring the list into view in place of the welcome.
 */
import { StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import LumoText from '@/design-system/classic/LumoText'
import { Surface } from '@/design-system/classic/Surface'
import { wispColor } from '@/design-system/classic/wispColor'
import { spacing } from '@/design-system/theme/spacing'
import { useTheme } from '@/design-system/theme/useTheme'
import StickyFormFooter from '@/ui/flow/StickyFormFooter'
import { useIntl } from '@wisp/intl'
import { AssistantHeader } from './AssistantHeader'
import { AssistantMessageList } from './AssistantMessageList'
import { assistantMessages } from './assistantMessages'
import { useAssistant } from './AssistantProvider'
import { AssistantWelcome } from './AssistantWelcome'
import { ChatInput } from './ChatInput'
import { useAssistantConversation } from './useAssistantConversation'
import { useMessageListScroll } from './useMessageListScroll'

/** A chat with canned replies, worked out on the phone. */
export function AssistantScreen() {
  const intl = useIntl()
  const { isDark } = useTheme()
  const { top } = useSafeAreaInsets()
  const { messages, loading } = useAssistant()
  const { handleActionPress, handleSendMessage } = useAssistantConversation()
  // Called here and not in the list because the scroll object needs the height of the area around
  // it. That area is measured while the welcome is still showing, so its height can be known
  // before the first message.
  const scroll = useMessageListScroll(messages, loading)
  // The promises of both handlers are dropped with void, as nothing here waits for a reply.
  return (
    <Surface style={[styles.screen, { paddingTop: top + 14 }]}>
      <AssistantHeader />
      <View
        style={styles.content}
        onLayout={({ nativeEvent }) => scroll.recalculateContentInset(nativeEvent.layout.height)}
      >
        {messages.length > 0 ? (
          <AssistantMessageList messages={messages} loading={loading} scroll={scroll} />
        ) : (
          <AssistantWelcome onActionPress={(id, title) => void handleActionPress(id, title)} />
        )}
      </View>
      <StickyFormFooter
        style={[styles.footer, { backgroundColor: wispColor('color.background.surface', isDark) }]}
      >
        <ChatInput onSendMessage={(text) => void handleSendMessage(text)} />
        <LumoText typography="label.small" color="color.text" style={styles.disclaimer}>
          {intl.formatMessage(assistantMessages.disclaimer)}
        </LumoText>
      </StickyFormFooter>
    </Surface>
  )
}

/**
 * With flex 1 the content takes what the header and footer leave. Its height is thus the visible
 * part of the list, not the length of the conversation.
 */
const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { flex: 1 },
  footer: {
    gap: spacing(1),
    paddingHorizontal: spacing(2),
    paddingTop: spacing(1),
    paddingBottom: spacing(1),
  },
  disclaimer: { textAlign: 'center' },
})
