/*
 * Holds the messages that stand in for search results: before a search, when nothing matches and
 * when a request fails.
 */
import { Keyboard, Pressable, StyleSheet } from 'react-native'
import { SearchIcon } from '@/design-system/icons/icons'
import { useCurrentAccount } from '@/session/records/CurrentSessionProvider'
import { EmptyComponent } from '@/ui/kit/EmptyComponent'
import { MessageScreen } from '@/ui/kit/MessageScreen'
import { useIntl } from '@wisp/intl'
import { messages } from '../searchMessages'

/** The classic look before anything is typed. */
export function InitialEmptyComponent() {
  const intl = useIntl()
  // An account without a nickname still yields a string, so the heading's placeholder is given a
  // value in either case.
  const accountName = useCurrentAccount().nickname ?? ''
  return (
    // Not accessible itself, or a screen reader would hide the texts behind one button.
    <Pressable accessible={false} tabIndex={-1} onPress={() => Keyboard.dismiss()} style={styles.fill}>
      <EmptyComponent
        testID="initial-empty"
        icon={SearchIcon}
        title={intl.formatMessage(messages.initialStateHeading, { accountName })}
        subtitle={intl.formatMessage(messages.initialStateMessage)}
      />
    </Pressable>
  )
}

/**
 * `subtitle` is a message descriptor, not a finished text. Callers can replace it, while the
 * heading stays the same.
 */
export function ClassicNoResults({ subtitle = messages.emptyStateMessage }) {
  const intl = useIntl()
  return (
    <EmptyComponent
      icon={SearchIcon}
      title={intl.formatMessage(messages.emptyStateHeading)}
      subtitle={intl.formatMessage(subtitle)}
    />
  )
}

/**
 * The caller decides what a retry requests again.
 */
export function SearchFailure({ onRetry }: { onRetry: () => void }) {
  const title = useIntl().formatMessage(messages.errorStateTitle)
  return <MessageScreen type="error" title={title} onActionPressed={onRetry} />
}

/**
 * Fills the free space, so a tap beside the texts dismisses the keyboard too.
 */
const styles = StyleSheet.create({ fill: { flex: 1 } })
