/*
 * Draws a titled section whose body follows the state of a query: a spinner while it loads,
 * otherwise the children, with an error above them or an empty message below. Loading hides both
 * of these messages, and an error suppresses the empty one, so a failed load is not mistaken for
 * an empty list.
 */
import { Children, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { message, useIntl } from '@wisp/intl'
import LumoText from '@/design-system/classic/LumoText'
import { AddIcon } from '@/design-system/icons/icons'
import { spacing } from '@/design-system/theme/spacing'
import InlineErrorMessage from '@/ui/kit/InlineErrorMessage'
import LumoButton from '@/ui/kit/LumoButton'
import LumoSpinner from '@/ui/kit/LumoSpinner'
import { SectionTitleRow } from './SectionTitleRow'

export type SublistProps = {
  title: string
  /** The state of the query that loads the rows. */
  result: { loading: boolean; error?: unknown }
  emptyMessage?: string
  /**
   * Children.toArray drops null, undefined and booleans, so a lone `false` from a condition that
   * is not met still counts as empty.
   */
  children?: ReactNode
  /**
   * The add button depends on this alone and stays in place while the rows load or fail.
   */
  onAdd?: () => void
  /** Set it when the children include more than rows, such as "View all". By default, true without children. */
  isEmpty?: boolean
}

const texts = {
  failed: message({
    id: 'tillbook_app.sublist.errorLoading',
    defaultMessage: 'Failed to load data. Please, pull to refresh.',
  }),
  add: message({ id: 'tillbook_app.sublist.add', defaultMessage: 'Add' }),
}

/** A short list of related objects on a detail screen. */
export function Sublist({
  title,
  result: { loading, error },
  emptyMessage,
  children,
  onAdd,
  isEmpty = Children.toArray(children).length === 0,
}: SublistProps) {
  const intl = useIntl()
  // Rows survive a failed refetch: with loading false and error set, the message comes first and
  // the children follow.
  return (
    <>
      <SectionTitleRow title={title}>
        {onAdd && (
          <LumoButton
            size="small"
            type="secondary"
            icon={AddIcon}
            accessibilityLabel={intl.formatMessage(texts.add)}
            testID={`sublist-add-button-${title}`}
            onPress={onAdd}
          />
        )}
      </SectionTitleRow>
      {!loading && error ? (
        <View style={styles.box}>
          <InlineErrorMessage text={intl.formatMessage(texts.failed)} />
        </View>
      ) : null}
      {loading ? (
        <View style={[styles.box, styles.centered]}>
          <LumoSpinner />
        </View>
      ) : (
        children
      )}
      {!loading && !error && isEmpty && emptyMessage ? (
        <View style={styles.box}>
          <LumoText typography="body.small" color="color.text.subdued">
            {emptyMessage}
          </LumoText>
        </View>
      ) : null}
    </>
  )
}

const styles = StyleSheet.create({
  box: { margin: spacing(2) },
  centered: { alignItems: 'center' },
})
