/*
 * Lays out the detail screen of a customer or guest and connects its actions to adding a card.
 * `useCustomerDetail` supplies the record and the section queries, which go to the frame and to
 * `Content`. When an action reports a missing card, a dialog opens; confirming it runs the same
 * `addCard` as the menu entry, which then refetches the cards. The dialog does not resume the
 * action that opened it: the user has to choose it again.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { spacing } from '@/design-system/theme/spacing'
import { useDetailHeader } from '@/navigation/useDetailHeader'
import { useToastOnError } from '@/transport/errors/useToastOnError'
import { CardDetails } from '@/ui/detail/CardDetails'
import { DetailFrame } from '@/ui/detail/DetailFrame'
import { MetadataSection } from '@/ui/detail/MetadataSection'
import InlineErrorMessage from '@/ui/kit/InlineErrorMessage'
import { LoadingScreen } from '@/ui/kit/LoadingScreen'
import LumoConfirmDialog from '@/ui/kit/LumoConfirmDialog'
import { MessageScreen } from '@/ui/kit/MessageScreen'
import { useIntl } from '@wisp/intl'
import { customerMessages as messages } from './customerMessages'
import {
  CardsSection,
  GuestCustomerCardSection,
  InvoicesSection,
  PaymentsSection,
  SubscriptionsSection,
} from './customerSections'
import { getCustomerRows } from './getCustomerRows'
import { useAddCardOnFile } from './useAddCardOnFile'
import { useCustomerActions } from './useCustomerActions'
import { type CustomerDetailData, useCustomerDetail } from './useCustomerDetail'

type CustomerDetailInnerProps = {
  /**
   * Identifies either a customer or a guest.
   */
  id: string
  /** The name or address that the opener knew, for the title until the customer has loaded. */
  title?: string | null
}

export function CustomerDetailInner({ id, title }: CustomerDetailInnerProps) {
  const intl = useIntl()
  const detail = useCustomerDetail(id)
  const { customer, guest, isDeleted, loading, error, queries } = detail
  const { addCardOnFile, isAddingCard } = useAddCardOnFile(id)
  const [isAskingForCard, setIsAskingForCard] = useState(false)
  // A deleted customer counts as loaded: there is a definite answer to show, though no record.
  const isLoaded = Boolean(customer || guest || isDeleted)
  // The name comes first, then the address, then the id. A loaded contact with neither shows the
  // id, even if the opener passed a title.
  const contact = customer ?? guest?.contact
  // The opener's title is out of date once the customer has been edited.
  const customerName = (contact ? contact.name || contact.email : title) || id
  useDetailHeader(customerName)

  // Shared by the menu entry and the dialog. The dialog is closed first, and a call while a card
  // is already being added stops there, so a second sheet is not started.
  const addCard = async () => {
    setIsAskingForCard(false)
    if (isAddingCard) return
    const { outcome } = await addCardOnFile()
    // Also after an error: the card may have been saved although the response was lost.
    if (outcome !== 'cancelled') detail.refetchCards()
  }
  // The same context goes to the actions and to the frame's analytics; the frame gets it only when
  // there is at least one action.
  const context = { screen: 'customer_detail', object_id: id }
  const actions = useCustomerActions({
    detail,
    context,
    onAddCard: () => void addCard(),
    // Just opens the dialog. The card sheet follows once the user confirms.
    onCardMissing: () => setIsAskingForCard(true),
  })
  // Without a customer, the screen shows the error itself.
  useToastOnError(loading, isLoaded ? error : undefined)

  return (
    <>
      <DetailFrame
        loading={loading}
        queries={queries}
        actions={actions}
        analyticsContext={actions.length > 0 ? context : undefined}
        placeholder={!isLoaded && loading ? <LoadingScreen /> : undefined}
      >
        <Content id={id} detail={detail} />
      </DetailFrame>
      <LumoConfirmDialog
        isVisible={isAskingForCard}
        title={intl.formatMessage(messages.noCardOnFileTitle)}
        message={intl.formatMessage(messages.noCardOnFileSubscriptionDescription, { customerName })}
        confirmText={intl.formatMessage(messages.addCard)}
        onConfirm={() => void addCard()}
        onDismiss={() => setIsAskingForCard(false)}
      />
    </>
  )
}

/** The error view is content too, so that it can be pulled as its text says. */
function Content({ id, detail }: { id: string; detail: CustomerDetailData }) {
  const intl = useIntl()
  const { customer, guest } = detail
  // Comes before the check for a missing record, so that a deletion is not reported as a failed
  // load.
  if (detail.isDeleted) return <MessageScreen title={intl.formatMessage(messages.customerDeleted)} />
  // The first load does not show this text, because the frame is then given a loading placeholder.
  if (!customer && !guest) {
    return (
      <View style={styles.failure}>
        <InlineErrorMessage text={intl.formatMessage(messages.errorLoading)} />
      </View>
    )
  }
  // Details and payments are common to both kinds. A customer's other sections have their own
  // queries, while a guest's card is read from the guest record and needs none.
  return (
    <>
      <CardDetails rows={getCustomerRows(intl, detail)} />
      <PaymentsSection id={id} query={detail.payments} />
      {customer ? (
        <>
          <InvoicesSection id={id} query={detail.invoices} />
          <SubscriptionsSection id={id} query={detail.subscriptions} />
          <CardsSection query={detail.cards} />
          <MetadataSection metadata={customer.metadata} />
        </>
      ) : (
        <GuestCustomerCardSection
          card={guest?.paymentMethod?.card}
          paymentMethodId={guest?.paymentMethod?.id}
          title={intl.formatMessage(messages.cards)}
          emptyMessage={intl.formatMessage(messages.noCards)}
        />
      )}
    </>
  )
}

const styles = StyleSheet.create({ failure: { padding: spacing(2) } })
