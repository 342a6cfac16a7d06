/*
 * Shows the conversation as a scrolling column of bubbles, with an indicator while a reply is
 * awaited and a blank space at the end. It measures but does not calculate: the heights of the
 * messages and of the content go to the scroll object from useMessageListScroll, whose inset comes
 * back as the height of the blank space. The messages and the loading flag are passed in by the
 * screen.
 */
import { type LayoutChangeEvent, ScrollView, StyleSheet, View } from 'react-native'
import Animated, { FadeIn } from 'react-native-reanimated'
import LumoText from '@/design-system/classic/LumoText'
import { wispColor } from '@/design-system/classic/wispColor'
import { spacing } from '@/design-system/theme/spacing'
import { useTheme } from '@/design-system/theme/useTheme'
import { scrollRegionProps } from '@/platform/accessibilityProps'
import { LiveRegion } from '@/platform/liveRegion'
import LumoSpinner from '@/ui/kit/LumoSpinner'
import { useIntl } from '@wisp/intl'
import { assistantMessages } from './assistantMessages'
import type { AssistantChatMessage } from './AssistantProvider'
import { LIST_TOP_PADDING } from './getBottomInset'
import type { useMessageListScroll } from './useMessageListScroll'

/**
 * Made once and shared by the bubbles and the indicator, since it never varies.
 */
const appearing = FadeIn.duration(300)

type Props = {
  messages: readonly AssistantChatMessage[]
  loading: boolean
  scroll: ReturnType<typeof useMessageListScroll>
}

export function AssistantMessageList({ messages, loading, scroll }: Props) {
  // Each bubble reports its height under its message id, because the inset calculation looks
  // heights up by id.
  const { list, contentInset, handleMessageLayout, handleContentSizeChange } = scroll
  // Undefined for an empty list. Only an assistant message is passed to the live region as text;
  // the user's own words are not announced.
  const newest = messages.at(-1)
  return (
    <ScrollView {...scrollRegionProps} ref={list} keyboardShouldPersistTaps="handled">
      {/* Measured without the blank space below, which depends on this height. */}
      <LiveRegion
        text={newest?.sender === 'assistant' ? newest.content : undefined}
        onLayout={({ nativeEvent }) => handleContentSizeChange(nativeEvent.layout.height)}
        style={styles.content}
      >
        {messages.map((message) => (
          <MessageBubble key={message.id} message={message} onLayout={handleMessageLayout(message.id)} />
        ))}
        {loading && <ThinkingIndicator />}
      </LiveRegion>
      {/* Not `contentInset`, which Android ignores. */}
      <View style={{ height: contentInset.bottom }} />
    </ScrollView>
  )
}

type BubbleProps = { message: AssistantChatMessage; onLayout: (event: LayoutChangeEvent) => void }

/**
 * The layout handler sits on the outer row, so the measured height includes the row's vertical
 * padding.
 */
function MessageBubble({ message: { sender, content }, onLayout }: BubbleProps) {
  const { isDark } = useTheme()
  const isOwn = sender === 'user'
  return (
    <Animated.View entering={appearing} onLayout={onLayout} style={[styles.row, isOwn && styles.ownRow]}>
      <View
        style={[
          styles.bubble,
          isOwn && [
            styles.ownBubble,
            { backgroundColor: wispColor('color.background.action.primary', isDark) },
          ],
        ]}
      >
        <LumoText typography="body.medium" color={isOwn ? 'color.text.onAction.primary' : 'color.text'}>
          {content}
        </LumoText>
      </View>
    </Animated.View>
  )
}

/**
 * The vertical padding here, spacing(2) above and below, is the spacing(4) in getIndicatorHeight.
 * Change the two together, or the blank space will be off while loading.
 */
function ThinkingIndicator() {
  const intl = useIntl()
  return (
    <Animated.View entering={appearing} style={styles.thinking}>
      <LumoSpinner size="small" />
      <LumoText typography="body.medium" color="color.text">
        {intl.formatMessage(assistantMessages.thinking)}
      </LumoText>
    </Animated.View>
  )
}

/**
 * Space between messages is row padding and not a gap, so the measured heights add up to the
 * content. A gap would be taken for a footer by getBottomInset, which subtracts only
 * LIST_TOP_PADDING and the message heights.
 */
const styles = StyleSheet.create({
  content: { paddingTop: LIST_TOP_PADDING },
  row: { flexDirection: 'row', paddingVertical: spacing(1), paddingHorizontal: spacing(2) },
  ownRow: { justifyContent: 'flex-end' },
  bubble: { maxWidth: '80%' },
  ownBubble: { borderRadius: spacing(4), paddingHorizontal: spacing(2), paddingVertical: spacing(1) },
  thinking: { flexDirection: 'row', alignItems: 'center', gap: spacing(1), padding: spacing(2) },
})
