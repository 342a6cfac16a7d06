/*
 * Chooses what stands below the search box once loading is over: an error with a retry, a hint to
 * keep typing, a spinner, a message or the rows. The order of the checks matters, as several
 * conditions can hold at once. Rows report a tap through `onSelectRecipient` and are then blocked
 * by `pendingRecipientId` until it is null again.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { spacing } from '@/design-system/theme/spacing'
import {
  type RecipientSummary,
  type SelectRecipientResult,
  SUPPORTED_COUNTRIES,
  useRefetchSelectRecipientQueries,
} from '@/money-management'
import { AppErrorBoundary } from '@/observability/AppErrorBoundary'
import LumoButton from '@/ui/kit/LumoButton'
import LumoSpinner from '@/ui/kit/LumoSpinner'
import { tryAgain } from '@/ui/kit/MessageScreen'
import { RowGroup } from '@/ui/kit/RowGroup'
import { ErrorBanner } from '@/ui/money/ErrorBanner'
import { useIntl } from '@wisp/intl'
import { RecipientInfo } from './RecipientInfo'
import { selectRecipientMessages as messages } from './selectRecipientMessages'

export type SelectRecipientUiProps = SelectRecipientResult & {
  /**
   * When off, the create button is missing, an empty list is not left for the create step, and a
   * message says that there are no recipients.
   */
  recipientCreationEnabled: boolean
  /**
   * When off, recipients outside `SUPPORTED_COUNTRIES` stay listed but cannot be pressed.
   */
  internationalSendEnabled: boolean
  /** Called once, when there is nobody to choose from and a recipient may be created. */
  onNoRecipient: () => void
  /** Gets what was searched for. */
  onAddRecipient: (text: string) => void
  onClose: () => void
}

/**
 * `SelectRecipientUi` draws the loading state itself, so it never gets here.
 */
type Props = Exclude<SelectRecipientUiProps, { status: 'loading' }>
type FilledProps = Extract<Props, { status: 'success' }>

export function RecipientResults(props: Props) {
  const { formatMessage } = useIntl()
  if (props.status === 'error') return <LoadError />
  const { search, recipients, hasNoInitialRecipients, recipientCreationEnabled } = props
  if (search.isQueryTooShort) {
    return (
      <Centred>
        <LumoText typography="body.medium.emphasized" color="color.text.subdued" style={styles.centredText}>
          {formatMessage(messages.keepTyping)}
        </LumoText>
        <LumoText typography="body.medium" color="color.text.subdued" style={styles.centredText}>
          {formatMessage(messages.keepTypingHint)}
        </LumoText>
      </Centred>
    )
  }
  // The recent recipients give way to a spinner during the first search. Later searches keep the
  // previous results on screen, with their rows disabled.
  const isFirstSearch = search.isLoading && !search.isShowingResults
  if (!isFirstSearch) {
    if (hasNoInitialRecipients && !recipientCreationEnabled && !search.isShowingResults)
      return <Message text={formatMessage(messages.noRecipients)} />
    // An empty list gets through only while no search results are shown; empty results fall
    // through to the spinner or the message below.
    if (recipients.length > 0 || !search.isShowingResults) return <RecipientList {...props} />
  }
  // Reached by a first search, or by a new search after one that found nobody. Checking this
  // before `noResults` keeps that message from appearing while an answer is still due.
  if (search.isLoading) {
    return (
      <Centred>
        <LumoSpinner />
      </Centred>
    )
  }
  return <Message text={formatMessage(messages.noResults)} />
}

function RecipientList({
  recipients,
  search,
  internationalSendEnabled,
  pendingRecipientId,
  onSelectRecipient,
}: FilledProps) {
  const { formatMessage } = useIntl()
  // A recipient without a country is not eligible while international sending is off.
  const isEligible = ({ country }: RecipientSummary) =>
    internationalSendEnabled || SUPPORTED_COUNTRIES.includes(country ?? '')
  // The banner appears as soon as one listed recipient is ineligible. One pending check disables
  // all rows, so a second cannot be started beside it.
  return (
    <>
      {!recipients.every(isEligible) && (
        <ErrorBanner type="attention" showIcon message={formatMessage(messages.notEligible)} />
      )}
      {!search.isShowingResults && (
        <LumoText accessibilityRole="header" typography="heading.small" color="color.text">
          {formatMessage(messages.recent)}
        </LumoText>
      )}
      <RowGroup>
        {recipients.map((recipient) => (
          // A broken record leaves out only itself.
          <AppErrorBoundary key={recipient.id} uuid="SMR1ROW0">
            <RecipientInfo
              recipient={recipient}
              isLoading={recipient.id === pendingRecipientId}
              isDisabled={!isEligible(recipient) || pendingRecipientId !== null || search.isLoading}
              onPress={() => void onSelectRecipient(recipient)}
            />
          </AppErrorBoundary>
        ))}
      </RowGroup>
    </>
  )
}

function LoadError() {
  const { formatMessage } = useIntl()
  // Nothing is reset here: this view goes away when the new props no longer have the status
  // `error`.
  const refetch = useRefetchSelectRecipientQueries()
  return (
    <Centred>
      <LumoText
        testID="error-view"
        accessibilityRole="alert"
        typography="body.medium"
        color="color.text.feedback.critical"
        style={styles.centredText}
      >
        {formatMessage(messages.loadError)}
      </LumoText>
      <LumoButton
        type="secondary"
        size="medium"
        label={formatMessage(tryAgain)}
        onPress={() => void refetch()}
        style={styles.retry}
      />
    </Centred>
  )
}

const Message = ({ text }: { text: string }) => (
  <Centred>
    <LumoText typography="body.medium" color="color.text.subdued" style={styles.centredText}>
      {text}
    </LumoText>
  </Centred>
)

const Centred = ({ children }: { children: ReactNode }) => <View style={styles.centred}>{children}</View>

const styles = StyleSheet.create({
  centred: { alignItems: 'center', gap: spacing(0.5), paddingVertical: spacing(4) },
  centredText: { textAlign: 'center' },
  retry: { marginTop: spacing(1.5) },
})
