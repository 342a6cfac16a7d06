/*
 * Shows cardholders their own cards, either as a list or as one card in its place. The mobile
 * token goes to the attached summary component, whose result reaches CardholderHomeUi; that
 * decides which card is open, if any, and sets the header to match. An open card gets its data
 * through a second headless component, with a page that depends on the look. List and card share
 * one route, so going back is a change of state, not a navigation.
 */
import { useNavigation } from 'expo-router'
import { useCallback, useLayoutEffect, useState } from 'react'
import {
  CardholderSelfCardDetailsHeadless,
  CardholderSelfCardsSummaryHeadless,
  type CardsSummaryResult,
} from '@/money-management'
import { attach } from '@/money-management/core/attach'
import { useBackPress } from '@/navigation/useBackPress'
import { useNewUI } from '@/session/access/useNewUI'
import type { CapabilityToken } from '@/transport/tokens/CapabilityToken'
import { WithMobileToken } from '@/transport/tokens/WithMobileToken'
import { message, useIntl } from '@wisp/intl'
import { CardDetailsUi } from '../details/CardDetailsUi'
import { NewCardDetailsUi } from '../details/NewCardDetailsUi'
import { CardRows } from '../list/CardRows'
import { cardholderHomeTitle, getCardholderHeaderOptions } from './cardholderHeader'

const errorTitle = message({
  id: 'tillbook_app.cardholder.home.errorTitle',
  defaultMessage: 'Something went wrong',
})

/** All that someone sees who only holds a card of the business. */
export const CardholderHome = () => (
  <WithMobileToken>{(token) => <CardholderHomeCards limit={20} token={token} />}</WithMobileToken>
)

type Props = CardsSummaryResult & { token: CapabilityToken }

/** An only card is shown at once. Of several, the chosen one is shown in place of the list. */
function CardholderHomeUi({ token, ...result }: Props) {
  const intl = useIntl()
  const { cards, hasMore } = result.cardsSummary
  const [chosenId, setChosenId] = useState<string>()

  // A failed reload has no cards, and must not replace the card on screen.
  const [onlyId, setOnlyId] = useState<string>()
  // One card on a page with more to come is not an only card, hence the check of hasMore. Two
  // cards, none, or a failed load give undefined.
  const latestOnlyId = cards?.length === 1 && !hasMore ? cards[0]?.id : undefined
  // Setting state while rendering makes React render again before it shows anything, so the list
  // does not flash up before an only card. The comparison ends the repetition. If a second card
  // turns up later, onlyId is cleared and the list appears.
  if (cards && latestOnlyId !== onlyId) setOnlyId(latestOnlyId)

  const cardId = onlyId ?? chosenId
  // Kept stable because the header's layout effect depends on it; a new function on each render
  // would set the options each time.
  const goBack = useCallback(() => setChosenId(undefined), [])
  // An only card has no list to return to, so neither the header nor the back press gets an
  // action.
  useHomeHeader({ isList: !cardId, goBack: cardId && !onlyId ? goBack : undefined })

  // The key remounts the page when the card changes, so no state of one card carries over to
  // another.
  return cardId ? (
    <OwnCard key={cardId} cardId={cardId} token={token} />
  ) : (
    <CardRows {...result} onOpen={setChosenId} errorTitle={intl.formatMessage(errorTitle)} />
  )
}

/** Names the list, and gives a chosen card a way back to it. A card's page sets its own title. */
function useHomeHeader({ isList, goBack }: { isList: boolean; goBack: (() => void) | undefined }): void {
  const intl = useIntl()
  const navigation = useNavigation()
  const look = useNewUI() ? '2026' : 'classic'
  const title = intl.formatMessage(cardholderHomeTitle)
  useLayoutEffect(() => {
    // For a card the title is left out altogether. Options are merged, so even an undefined title
    // would replace the one that the card's page has set.
    navigation.setOptions({ ...getCardholderHeaderOptions(look, goBack), ...(isList && { title }) })
  }, [navigation, look, title, isList, goBack])
  useBackPress(goBack)
}

/**
 * Both looks withhold the spend controls, but through different props: canEditSpendControls on the
 * new page, canViewSpendControls on the classic one.
 */
function OwnCard(props: { cardId: string; token: CapabilityToken }) {
  return useNewUI() ? (
    <NewCardholderCardDetails {...props} canEditSpendControls={false} />
  ) : (
    <CardholderCardDetails {...props} canViewSpendControls={false} />
  )
}

const shared = { project: 'plinthar', ErrorComponent: false, LoadingFallback: false } as const

const CardholderHomeCards = attach(CardholderSelfCardsSummaryHeadless, CardholderHomeUi, {
  ...shared,
  uuid: '00ZBCHQO',
  component: 'CardholderHomeCards',
  headlessComponent: 'CardholderSelfCardsSummaryHeadless',
})

const ownCard = { ...shared, headlessComponent: 'CardholderSelfCardDetailsHeadless' }

const CardholderCardDetails = attach(CardholderSelfCardDetailsHeadless, CardDetailsUi, {
  ...ownCard,
  uuid: '00I2KN4H',
  component: 'CardholderCardDetails',
})

const NewCardholderCardDetails = attach(CardholderSelfCardDetailsHeadless, NewCardDetailsUi, {
  ...ownCard,
  uuid: '00I2KN4I',
  component: 'NewCardholderCardDetails',
})
