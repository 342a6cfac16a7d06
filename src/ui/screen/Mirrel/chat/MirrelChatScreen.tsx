/*
 * Shows one chat: the messages or an introduction, then the last failure with its retry, then the
 * composer. All of it is read from the MirrelChat store through selectors, and questions go back
 * through the chat's sendMirrelMessage. A changed message list renders the FlatList again and then
 * scrolls it to its end.
 */
import { memo, type RefObject, useEffect, useRef } from 'react'
import { FlatList, ScrollView, StyleSheet, type TextInput } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { Surface } from '@/design-system/classic/Surface'
import { spacing } from '@/design-system/theme/spacing'
import { useTabBarHeight } from '@/navigation/tabs/useTabBarHeight'
import { scrollRegionProps } from '@/platform/accessibilityProps'
import { KeyboardAnimatedEmptyState, useKeyboardInset } from '@/ui/kit/scroll/keyboardInset'
import { useIntl } from '@wisp/intl'
import { isChatBusy, type MirrelChat } from '../conversation/MirrelChat'
import type { MirrelChatMessage } from '../conversation/mirrelRecords'
import { FailureLine } from '../FailureLine'
import { mirrelMessages } from '../mirrelMessages'
import { MirrelComposer } from './MirrelComposer'
import { MirrelMessageBubble } from './MirrelMessageBubble'

type Props = { chat: MirrelChat; inputRef: RefObject<TextInput | null> }

/** The conversation with the assistant, an error line and the composer. */
export function MirrelChatScreen({ chat, inputRef }: Props) {
  // Selects a boolean instead of the list, so the result stays the same while messages are added
  // to a conversation.
  const isEmpty = chat.useSelector(({ messages }) => messages.length === 0)
  const failure = chat.useSelector((state) => state.failure)
  return (
    <Surface fill color="color.background.offset">
      {isEmpty ? <MirrelEmptyState /> : <Messages chat={chat} />}
      {failure && <FailureLine text={failure.text} onRetry={failure.retry} />}
      <MirrelComposer chat={chat} inputRef={inputRef} />
    </Surface>
  )
}

function MirrelEmptyState() {
  const intl = useIntl()
  // The text sits in a scroll view so that it can still be read in full with large fonts or little
  // room above the keyboard.
  return (
    <KeyboardAnimatedEmptyState bottomTabBarHeight={useTabBarHeight()}>
      <ScrollView {...scrollRegionProps} contentContainerStyle={styles.empty}>
        <LumoText role="heading" typography="heading.medium" color="color.text" style={styles.centred}>
          {intl.formatMessage(mirrelMessages.emptyTitle)}
        </LumoText>
        <LumoText typography="body.medium" color="color.text.subdued" style={styles.centred}>
          {intl.formatMessage(mirrelMessages.emptyDescription)}
        </LumoText>
      </ScrollView>
    </KeyboardAnimatedEmptyState>
  )
}

function Messages({ chat }: { chat: MirrelChat }) {
  const messages = chat.useSelector((state) => state.messages)
  const keyboardInset = useKeyboardInset()
  const list = useRef<FlatList<MirrelChatMessage>>(null)

  // Depends on the identity of the list: a poll that brings nothing new leaves the array as it is
  // and does not scroll. It also runs on mount, which takes an opened conversation to its end.
  useEffect(() => {
    // Waits a frame, so that the new message can be laid out before the end is looked up.
    const frame = requestAnimationFrame(() => {
      // The scroll view knows its height; the list itself would only estimate that of a new message.
      const scrollView = list.current?.getScrollResponder() as ScrollView | null | undefined
      scrollView?.scrollToEnd({ animated: true })
    })
    // Drops a scroll that is still pending when the list changes again or the screen goes away.
    return () => cancelAnimationFrame(frame)
  }, [messages])

  // The bottom margin shrinks the list by the keyboard's inset, so its end is not hidden. Handled
  // taps persist: a button in an answer reacts to the first tap instead of only closing the
  // keyboard.
  return (
    <FlatList
      {...scrollRegionProps}
      ref={list}
      data={messages}
      // Enough for most conversations, so that an opened one is laid out when it scrolls to its end.
      initialNumToRender={20}
      keyExtractor={({ id }) => id}
      renderItem={({ item }) => <Message message={item} chat={chat} />}
      keyboardDismissMode="interactive"
      keyboardShouldPersistTaps="handled"
      style={[styles.fill, { marginBottom: keyboardInset }]}
      contentContainerStyle={styles.messages}
    />
  )
}

/** Memoized: a status replaces one message, and the others need no new render. */
const Message = memo(function Message({ message, chat }: { message: MirrelChatMessage; chat: MirrelChat }) {
  // The busy state is read here and not passed down by the list, so forms are locked and released
  // even though memo skips messages whose props are unchanged. The send method is an arrow
  // property and keeps its chat when passed on.
  return (
    <MirrelMessageBubble
      message={message}
      formSubmissionsDisabled={chat.useSelector(isChatBusy)}
      onSubmitMirrelMessage={chat.sendMirrelMessage}
    />
  )
})

/**
 * With flexGrow the content fills the screen and is centred when short, yet can grow beyond it and
 * scroll.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  empty: { flexGrow: 1, justifyContent: 'center', gap: spacing(1), padding: spacing(3) },
  centred: { textAlign: 'center' },
  messages: { gap: spacing(2), paddingHorizontal: spacing(2), paddingVertical: spacing(2) },
})
