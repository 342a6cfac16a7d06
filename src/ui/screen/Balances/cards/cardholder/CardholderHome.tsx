import { useNavigation } from 'expo-router'
import { useCallback, useLayoutEffect, useState } from 'react'
import { Surface } from '@/design-system/classic/Surface'
import { CardIcon } from '@/design-system/icons/icons'
import { spacing } from '@/design-system/theme/spacing'
import {
  CardholderSelfCardDetailsHeadless,
  CardholderSelfCardsSummaryHeadless,
  type CardsSummaryResult,
} from '@/money-management'
import { attach } from '@/money-management/core/attach'
import { useBackPress } from '@/navigation/useBackPress'
import { useReturn } from '@/navigation/useReturn'
import { useNewUI } from '@/session/access/useNewUI'
import { useCurrentAccount } from '@/session/records/CurrentSessionProvider'
import type { CapabilityToken } from '@/transport/tokens/CapabilityToken'
import { WithMobileToken } from '@/transport/tokens/WithMobileToken'
import { EmptyComponent } from '@/ui/kit/EmptyComponent'
import HorizontalDivider from '@/ui/kit/HorizontalDivider'
import { PagedList } from '@/ui/kit/PagedList'
import { message, useIntl } from '@wisp/intl'
import { CardDetailsUi } from '../details/CardDetailsUi'
import { NewCardDetailsUi } from '../details/NewCardDetailsUi'
import { CardListItem } from '../list/CardListItem'
import { cardListMessages } from '../list/cardListMessages'
import type { CardRow } from '../list/cardRow'
import { NewCardRow } from '../list/NewCardRow'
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
function CardholderHomeUi({ token, renew, ...result }: Props) {
  const { cards, hasMore } = result.cardsSummary
  const [chosenId, setChosenId] = useState<string>()
  useReturn(() => void renew())

  // A failed reload has no cards, and must not replace the card on screen.
  const [onlyId, setOnlyId] = useState<string>()
  const latestOnlyId = cards?.length === 1 && !hasMore ? cards[0]?.id : undefined
  if (cards && latestOnlyId !== onlyId) setOnlyId(latestOnlyId)

  const cardId = onlyId ?? chosenId
  const goBack = useCallback(() => setChosenId(undefined), [])
  useHomeHeader({ isList: !cardId, goBack: cardId && !onlyId ? goBack : undefined })

  return cardId ? (
    <OwnCard key={cardId} cardId={cardId} token={token} />
  ) : (
    <OwnCards {...result} onChoose={setChosenId} />
  )
}

/** Names the list, and gives a chosen card a way back to it. A card's page sets its own title. */
function useHomeHeader({ isList, goBack }: { isList: boolean; goBack: (() => void) | undefined }): void {
  const intl = useIntl()
  const navigation = useNavigation()
  const look = useNewUI() ? '2026' : 'classic'
  const title = intl.formatMessage(cardholderHomeTitle)
  useLayoutEffect(() => {
    navigation.setOptions({ ...getCardholderHeaderOptions(look, goBack), ...(isList && { title }) })
  }, [navigation, look, title, isList, goBack])
  useBackPress(goBack)
}

function OwnCard(props: { cardId: string; token: CapabilityToken }) {
  return useNewUI() ? (
    <NewCardholderCardDetails {...props} canEditSpendControls={false} />
  ) : (
    <CardholderCardDetails {...props} canViewSpendControls={false} />
  )
}

type OwnCardsProps = Omit<CardsSummaryResult, 'renew'> & { onChoose: (cardId: string) => void }

function OwnCards({ cardsSummary: { cards, isLoading, error }, onChoose, ...list }: OwnCardsProps) {
  const intl = useIntl()
  const isNew = useNewUI()
  const merchantCountry = useCurrentAccount().address?.country
  const lastId = cards?.at(-1)?.id
  return (
    <Surface fill>
      <PagedList<CardRow>
        list={{ ...list, data: cards, loading: isLoading, error }}
        keyExtractor={({ id }) => id}
        ItemSeparatorComponent={isNew ? undefined : HorizontalDivider}
        renderItem={({ item }) => {
          const row = { card: item, merchantCountry, onPress: () => onChoose(item.id) }
          return isNew ? (
            <NewCardRow {...row} showDivider={item.id !== lastId} />
          ) : (
            <CardListItem {...row} style={rowInset} />
          )
        }}
        emptyFace={
          <EmptyComponent
            icon={CardIcon}
            title={intl.formatMessage(cardListMessages.emptyTitle)}
            subtitle={intl.formatMessage(cardListMessages.emptySubtitle)}
            refreshing={list.refetching}
            onRefresh={() => void list.refetch()}
          />
        }
        failed={{ title: intl.formatMessage(errorTitle) }}
      />
    </Surface>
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

const rowInset = { paddingHorizontal: spacing(2) }
