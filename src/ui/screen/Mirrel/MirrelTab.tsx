/*
 * Places the chat and the past conversations on two swiped pages behind the activation check.
 * Which page shows is kept in mirrelTabStore, so the headers, the swipes and the code here all
 * move one index. The chat's state is held above both pages, which lets the list open a
 * conversation on the other one. A new conversation is asked for through a request id, which an
 * effect takes up here, whichever button it came from.
 */
import { useEffect, useRef } from 'react'
import { StyleSheet, type TextInput, View } from 'react-native'
import { DSSegmentedControl } from '@/design-system/choice/DSSegmentedControl'
import { IconButton2026 } from '@/design-system/button/IconButton2026'
import { Surface } from '@/design-system/classic/Surface'
import { EditIcon } from '@/design-system/icons/icons'
import { useSemanticColors } from '@/design-system/theme/useTheme'
import { dsSizes } from '@/design-system/tokens2026/dsSizes'
import { mirrelTabStore } from '@/navigation/tabs/screenTabStores'
import { runAfterInteractions } from '@/platform/interactions'
import { useNewUI } from '@/session/access/useNewUI'
import { useSession } from '@/session/records/useSession'
import { SwipedTabs } from '@/ui/kit/SwipedTabs'
import { TabPositionBridge } from '@/ui/kit/TabPositionBridge'
import { ActivationWrapper } from '@/ui/screen/Activation/ActivationWrapper'
import { useIntl } from '@wisp/intl'
import { MirrelChatScreen } from './chat/MirrelChatScreen'
import { useMirrelChat } from './conversation/useMirrelChat'
import { mirrelMessages } from './mirrelMessages'
import { RecentMirrelConversations } from './recent/RecentMirrelConversations'
import {
  requestNewMirrelConversation,
  takeNewConversationRequest,
  useNewConversationRequestId,
} from './requestNewMirrelConversation'

/**
 * The key joins the account token and the test mode. When either changes, React mounts the
 * sections anew, and the chat of the previous account or mode does not stay on the screen.
 */
export function MirrelTab() {
  const { sessionInfo, testMode } = useSession()
  return (
    <ActivationWrapper>
      <MirrelSections key={`${sessionInfo?.account.token} ${testMode}`} />
    </ActivationWrapper>
  )
}

/** The chat and the past conversations, side by side. In the classic look the header shows their tabs. */
function MirrelSections() {
  const intl = useIntl()
  const newUI = useNewUI()
  const { index } = mirrelTabStore.useTabState()
  const requestId = useNewConversationRequestId()
  const chat = useMirrelChat()
  const input = useRef<TextInput>(null)
  // The position in this array is what the store's index means, and the `setIndex(0)` calls below
  // rely on the chat being first.
  const sections = [
    { key: 'mirrel', title: intl.formatMessage(mirrelMessages.mirrelTab) },
    { key: 'recent', title: intl.formatMessage(mirrelMessages[newUI ? 'historyTab' : 'recentTab']) },
  ]

  useEffect(() => {
    // The effect also runs when `chat` changes, not just on a new id. Only a request that is
    // handed over here may go on to the reset; otherwise a later change of `chat` would empty a
    // conversation under way.
    if (!takeNewConversationRequest(requestId)) return
    chat.resetMirrelChat()
    mirrelTabStore.setIndex(0)
    // The focus waits until the move to the chat page has settled, and is skipped if no input is
    // mounted by then.
    runAfterInteractions(() => input.current?.focus())
  }, [requestId, chat])

  // Opening comes with a switch of page, since the list and the chat are never the same section.
  const openConversation = (id: string) => {
    chat.openConversation(id)
    mirrelTabStore.setIndex(0)
  }
  // An index without a section selects the chat in the control. The bridge passes the pager's
  // position to the store, from which the classic header animates its tabs.
  return (
    <Surface fill>
      {newUI && <SectionControl2026 sections={sections} selectedKey={sections[index]?.key ?? 'mirrel'} />}
      <SwipedTabs
        routes={sections}
        index={index}
        onIndexChange={mirrelTabStore.setIndex}
        renderScene={({ key }) =>
          key === 'mirrel' ? (
            <MirrelChatScreen chat={chat} inputRef={input} />
          ) : (
            <RecentMirrelConversations onOpenConversation={openConversation} />
          )
        }
        renderTabBar={(position) => (
          <TabPositionBridge position={position} handlePosition={mirrelTabStore.setPagerPosition} />
        )}
      />
    </Surface>
  )
}

type SectionControlProps = { sections: { key: string; title: string }[]; selectedKey: string }

/**
 * The control reports a key while the store wants a position, so the key is looked up again:
 * 'recent' gives 1. The edit button files the same request as the one in the classic header.
 */
function SectionControl2026({ sections, selectedKey }: SectionControlProps) {
  const intl = useIntl()
  const { button } = useSemanticColors()
  return (
    <View style={styles.control}>
      <DSSegmentedControl
        options={sections.map(({ key, title }) => ({ key, label: title }))}
        selectedKey={selectedKey}
        onSelect={(key) => mirrelTabStore.setIndex(sections.findIndex((section) => section.key === key))}
        style={styles.segments}
      />
      <IconButton2026
        variant="tertiary"
        icon={<EditIcon width={18} height={18} fill={button.tertiary.text.default} />}
        accessibilityLabel={intl.formatMessage(mirrelMessages.newConversation)}
        onPress={requestNewMirrelConversation}
        style={styles.newConversation}
      />
    </View>
  )
}

const { padding } = dsSizes

const styles = StyleSheet.create({
  control: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: padding.spacing4,
    paddingHorizontal: padding.spacing6,
    paddingBottom: padding.spacing4,
  },
  segments: { flex: 1 },
  newConversation: { width: 44, height: 44 },
})
