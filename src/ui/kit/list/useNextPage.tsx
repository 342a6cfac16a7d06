import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { spacing } from '@/design-system/theme/spacing'
import { message, useIntl } from '@wisp/intl'
import LumoButton from '../LumoButton'
import { tryAgain } from '../MessageScreen'
import type { PagedRows } from './getListState'

const failed = message({
  id: 'tillbook_app.components.list.nextPageFailed',
  defaultMessage: 'The rest of the list could not be loaded.',
})

type Paging = Pick<
  PagedRows<unknown>,
  'data' | 'loading' | 'fetchMore' | 'fetchingMore' | 'hasNextPageFailed'
> & {
  refetching?: boolean
}

/**
 * Loads a list's next page near its end. After a failure, `failureFooter` offers the retry: `onEndReached` would either
 * fire in a loop, as the loading footer comes and goes, or never again, which makes the list look complete.
 */
export function useNextPage({
  data,
  loading,
  refetching,
  fetchMore,
  fetchingMore,
  hasNextPageFailed = false,
}: Paging) {
  const [failedAtLength, setFailedAtLength] = useState<number>()
  if (failedAtLength !== undefined && (loading || refetching || failedAtLength !== data?.length))
    setFailedAtLength(undefined)
  // No handler while loading: the list fires `onEndReached` only once, and no page can be fetched now.
  if (!fetchMore || fetchingMore || loading) return {}

  const load = async () => {
    const error = await fetchMore()
    if (error) setFailedAtLength(data?.length)
  }
  return failedAtLength === undefined && !hasNextPageFailed
    ? { onEndReached: () => void load() }
    : { failureFooter: <NextPageFailure onRetry={() => void load()} /> }
}

function NextPageFailure({ onRetry }: { onRetry: () => void }) {
  const intl = useIntl()
  return (
    <View style={styles.failure}>
      <LumoText role="alert" typography="body.small" color="color.text.subdued" style={styles.text}>
        {intl.formatMessage(failed)}
      </LumoText>
      <LumoButton type="secondary" size="medium" label={intl.formatMessage(tryAgain)} onPress={onRetry} />
    </View>
  )
}

const styles = StyleSheet.create({
  failure: { alignItems: 'center', gap: spacing(1.5), padding: spacing(2) },
  text: { textAlign: 'center' },
})
