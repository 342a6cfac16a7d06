/*
 * Wraps PagedList for the full lists of a card's transactions and disputes. The caller maps its
 * query result to PagedRows and draws each item through renderRow. What both lists share is added
 * here: the loading, empty and failed views, the test ids and the spacing of the classic look.
 */
import { type MessageDescriptor, useIntl } from '@wisp/intl'
import type { ReactElement } from 'react'
import { StyleSheet } from 'react-native'
import { Surface } from '@/design-system/classic/Surface'
import { spacing } from '@/design-system/theme/spacing'
import HorizontalDivider from '@/ui/kit/HorizontalDivider'
import type { PagedRows } from '@/ui/kit/list/getListState'
import LumoSpinner from '@/ui/kit/LumoSpinner'
import { MessageScreen } from '@/ui/kit/MessageScreen'
import { PagedList } from '@/ui/kit/PagedList'

type ActivityRowsProps<Row> = {
  list: PagedRows<Row>
  /** A classic list has insets and dividers; 2026 rows bring their own. */
  isClassic: boolean
  /**
   * isLast lets a 2026 row leave out its own divider; classic rows can ignore it, as their
   * dividers are separators of the list.
   */
  renderRow: (row: Row, isLast: boolean) => ReactElement
  messages: { listFailed: MessageDescriptor; listEmpty: MessageDescriptor }
  /** Names the list, its spinner and its footer for tests. */
  testID: string
}

/** A full-screen list of what happened with one card. */
export function ActivityRows<Row extends { id: string }>({
  list,
  isClassic,
  renderRow,
  messages,
  testID,
}: ActivityRowsProps<Row>) {
  const intl = useIntl()
  // Before any data the count is 0, and no index equals -1.
  const count = list.data?.length ?? 0
  // extraData carries the count because a new page changes isLast for a row whose item stays the
  // same. With 20 rows index 19 is the last; once there are 40 it has to be drawn again, now with
  // a divider.
  return (
    <Surface fill>
      <PagedList<Row>
        list={list}
        testID={`${testID}-screen`}
        footerTestID={`${testID}-footer-spinner`}
        keyExtractor={({ id }) => id}
        renderItem={({ item, index }) => renderRow(item, index === count - 1)}
        extraData={count}
        onEndReachedThreshold={0.5}
        ItemSeparatorComponent={isClassic ? HorizontalDivider : undefined}
        contentContainerStyle={isClassic ? styles.classic : undefined}
        loadingView={<LumoSpinner testID={`${testID}-loading-spinner`} style={styles.spinner} />}
        emptyView={<MessageScreen type="error" title={intl.formatMessage(messages.listEmpty)} />}
        failed={{ title: intl.formatMessage(messages.listFailed) }}
      />
    </Surface>
  )
}

const styles = StyleSheet.create({
  classic: { paddingHorizontal: spacing(2), paddingVertical: spacing(3) },
  spinner: { flex: 1, width: '100%' },
})
