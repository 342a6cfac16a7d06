/*
 * Lists past conversations, newest first, and hands the id of a pressed one to the caller. The
 * component only draws; `useConversations` owns the fetching and ties every outcome to the request
 * object it answers. That one comparison decides whether the list counts as refreshing, whether an
 * error may be shown and what an empty list displays. Rows and sorting share `timeOf`, so an
 * unknown time is treated the same way in both.
 */
import { useEffect, useMemo, useState } from 'react'
import { Pressable, StyleSheet } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { Surface } from '@/design-system/classic/Surface'
import { wispColor } from '@/design-system/classic/wispColor'
import { spacing } from '@/design-system/theme/spacing'
import { useTheme } from '@/design-system/theme/useTheme'
import { useGetErrorMessage } from '@/transport/errors/useGetErrorMessage'
import { EmptyComponent } from '@/ui/kit/EmptyComponent'
import LumoFlatList from '@/ui/kit/LumoFlatList'
import { LoadingScreen } from '@/ui/kit/LoadingScreen'
import { useIntl } from '@wisp/intl'
import { listMirrelConversations, type MirrelConversationSummary } from '../conversation/mirrelConversations'
import { useMirrelFetch } from '../conversation/useMirrelChat'
import { FailureLine } from '../FailureLine'
import { mirrelMessages } from '../mirrelMessages'
import { textOf } from '../serverValues'

type Props = { onOpenConversation?: (conversationId: string) => void }

export function RecentMirrelConversations({ onOpenConversation }: Props) {
  const intl = useIntl()
  const { conversations, isRefreshing, error, refresh } = useConversations()
  return (
    <Surface fill color="color.background.offset">
      {error !== undefined && (
        <FailureLine
          text={error || intl.formatMessage(mirrelMessages.failedToLoadConversations)}
          onRetry={refresh}
        />
      )}
      <LumoFlatList
        data={conversations}
        keyExtractor={({ conversation_id }) => conversation_id}
        refreshing={isRefreshing}
        onRefresh={refresh}
        contentContainerStyle={styles.list}
        renderItem={({ item }) => (
          <ConversationRow conversation={item} onPress={() => onOpenConversation?.(item.conversation_id)} />
        )}
        ListEmptyComponent={
          isRefreshing ? (
            <LoadingScreen />
          ) : error !== undefined ? null : (
            <EmptyComponent
              title={intl.formatMessage(mirrelMessages.noConversationsTitle)}
              subtitle={intl.formatMessage(mirrelMessages.noConversationsDescription)}
            />
          )
        }
      />
    </Surface>
  )
}

type Loaded = { conversations: MirrelConversationSummary[]; error?: string; request?: object }

/** Not part of `MirrelChat`, which keeps an opened conversation in step with its questions: this list is only read. */
function useConversations() {
  const intl = useIntl()
  const fetch = useMirrelFetch()
  const getErrorMessage = useGetErrorMessage()
  const [refreshes, setRefreshes] = useState(0)
  // Identifies what was asked for: the list is refreshing until the answer to the latest request is here.
  const request = useMemo(
    () => ({ fetch, intl, getErrorMessage, refreshes }),
    [fetch, intl, getErrorMessage, refreshes],
  )
  // Starts without a `request`, so the very first render already counts as refreshing and shows
  // the loading screen, not the empty text.
  const [loaded, setLoaded] = useState<Loaded>({ conversations: [] })

  useEffect(() => {
    let isCurrent = true
    // An outcome replaces the whole state except the conversations, which are carried over. A
    // failure therefore keeps the rows on screen, and a success, which has no `error`, clears the
    // previous one.
    const settle = (outcome: Partial<Loaded>) => {
      if (isCurrent) setLoaded(({ conversations }) => ({ conversations, ...outcome, request }))
    }
    // Unknown times count as 0 and sink to the end: 50, unknown, 90 becomes 90, 50, unknown. A
    // failure without a message is stored as "", which still differs from undefined, so the screen
    // shows its general failure text.
    listMirrelConversations(request).then(
      (list) => settle({ conversations: list.sort((one, other) => timeOf(other) - timeOf(one)) }),
      (reason) => settle({ error: request.getErrorMessage(reason) ?? '' }),
    )
    // Runs when a newer request takes over or the screen goes away, so a late answer cannot
    // overwrite a newer one.
    return () => {
      isCurrent = false
    }
  }, [request])

  // Compared by identity: the memo builds a new object for each refresh, and the two match only
  // once that object's own answer has settled.
  const isRefreshing = loaded.request !== request
  return {
    conversations: loaded.conversations,
    isRefreshing,
    error: isRefreshing ? undefined : loaded.error,
    // Two calls from the same render set the same number, so they lead to one request.
    refresh: () => setRefreshes(refreshes + 1),
  }
}

/** 0 when unknown. */
const timeOf = ({ last_updated_at: time }: MirrelConversationSummary) =>
  typeof time === 'number' && Number.isFinite(time) ? time : 0

type RowProps = { conversation: MirrelConversationSummary; onPress: () => void }

function ConversationRow({ conversation, onPress }: RowProps) {
  const intl = useIntl()
  const { isDark } = useTheme()
  // In seconds, hence the factor of 1000 below: 1700000000 is formatted as 1700000000000
  // milliseconds. With 0, meaning unknown, the row shows the conversation's id instead of a date
  // in 1970.
  const time = timeOf(conversation)
  return (
    <Pressable
      role="button"
      onPress={onPress}
      style={({ pressed }) => [
        styles.row,
        { borderBottomColor: wispColor('color.border', isDark) },
        pressed && { backgroundColor: wispColor('color.background.surface', isDark) },
      ]}
    >
      <LumoText typography="body.medium" color="color.text">
        {textOf(conversation.title) || intl.formatMessage(mirrelMessages.defaultConversationTitle)}
      </LumoText>
      <LumoText typography="label.small" color="color.text.subdued">
        {time
          ? intl.formatDateTime(time * 1000, { style: 'medium-year-month-day-time' })
          : conversation.conversation_id}
      </LumoText>
    </Pressable>
  )
}

const styles = StyleSheet.create({
  list: { flexGrow: 1 },
  row: {
    gap: spacing(0.25),
    minHeight: 44,
    paddingHorizontal: spacing(2),
    paddingVertical: spacing(1.5),
    borderBottomWidth: 1,
  },
})
