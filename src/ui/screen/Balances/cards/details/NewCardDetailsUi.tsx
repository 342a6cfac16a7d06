/*
 * Lays out the page of one card in a single scroll view, from the preview and the actions through
 * spending, limits and activity to the timeline and the facts. The headless result comes in as
 * props, and useCardPage derives from it the rights, tokens and actions on which the optional
 * parts depend. Two sheets lie outside the scroll view: the card details open through a ref, the
 * freeze question through state. Without a card, a placeholder takes the place of the page.
 */
import { useRef, useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { DSActionHScrollRow } from '@/design-system/actions/DSActionHScrollRow'
import { DSCard } from '@/design-system/card/DSCard'
import { Surface } from '@/design-system/classic/Surface'
import { DSSectionHeader } from '@/design-system/section/DSSectionHeader'
import { useSemanticColors } from '@/design-system/theme/useTheme'
import { TYPOGRAPHY } from '@/design-system/tokens2026/constants'
import { dsSizes } from '@/design-system/tokens2026/dsSizes'
import { tabularFigures } from '@/design-system/tokens2026/tabularFigures'
import type { CardDetailsHeadlessResult, CardDetailsRecord } from '@/money-management'
import type { CapabilityToken } from '@/transport/tokens/CapabilityToken'
import { useRefetching } from '@/ui/detail/useRefetching'
import type { LumoBottomSheetHandle } from '@/ui/kit/LumoBottomSheet'
import LumoScrollView from '@/ui/kit/LumoScrollView'
import { pageContent } from '@/ui/sections/look'
import { useIntl } from '@wisp/intl'
import { NewCardDisputesSummary } from '../activity/CardDisputesSummary'
import { NewCardFlowsSummary } from '../activity/CardFlowsSummary'
import { CardPreview } from '../preview/CardPreview'
import { NewCardAmountLimits } from '../spendControls/NewCardAmountLimits'
import { NewCardCategoryControls } from '../spendControls/NewCardCategoryControls'
import { CardDetailsBottomSheet } from './CardDetailsBottomSheet'
import { cardDetailsMessages as messages } from './cardDetailsMessages'
import { CardPlaceholder } from './CardPlaceholder'
import { CardTimelineEvents } from './CardTimelineEvents'
import { CardWalletSlot } from './CardWalletSlot'
import { FreezeCardConfirmationBottomSheet } from './FreezeCardConfirmationBottomSheet'
import { InactiveCardBanner } from './InactiveCardBanner'
import { NewCardInfoSection } from './NewCardInfoSection'
import { useCardPage } from './useCardPage'

export type NewCardDetailsUiProps = CardDetailsHeadlessResult & {
  /**
   * Not read by name here; it reaches useCardPage as part of the result.
   */
  token: CapabilityToken | undefined
  /** False for cardholders: their right to freeze the card must not let them raise their own limits. */
  canEditSpendControls?: boolean
}

/** A card's page in the 2026 look. */
export function NewCardDetailsUi({ canEditSpendControls = true, ...result }: NewCardDetailsUiProps) {
  const page = useCardPage(result)
  // Empty while the details sheet is not mounted, hence the optional call on it. The sheet and the
  // action that opens it depend on the same flag, page.canShowDetails.
  const detailsSheet = useRef<LumoBottomSheetHandle>(null)
  const [isConfirming, setIsConfirming] = useState(false)

  const { cardDetails, refetch, refetching, isUpdatingStatus } = result
  // Only for a pull: on an iPhone, the indicator moves the page under the finger.
  const [isPulled, onPull] = useRefetching(refetching, page.reloadAll)
  // The hooks stand above the return for a missing card, because React needs the same hooks on
  // each render. Only the absence of a card leads to the placeholder, so a failed reload that
  // leaves the card in place keeps the page.
  const { isLoading, card } = cardDetails
  if (!card) return <CardPlaceholder isLoading={isLoading} onRetry={page.reload} />

  const { id: cardId, brand, type, status, cardholder } = card
  // Governs the amount limits and the category controls only. Freezing follows page.canFreeze, so
  // a cardholder may have the one without the other.
  const canEdit = page.canWrite && canEditSpendControls
  // The question closes only if page.freeze reports success. Otherwise it stays open, and the user
  // can confirm again or cancel.
  const freeze = async () => {
    if (await page.freeze()) setIsConfirming(false)
  }
  // isUpdatingStatus is true for a change in either direction. An open question marks it as a
  // freeze, whose progress the sheet shows; without one it is an unfreeze, and the action in the
  // row is disabled instead.
  return (
    <Surface fill>
      <LumoScrollView contentContainerStyle={pageContent} refreshing={isPulled} onRefresh={onPull}>
        <View style={styles.inset}>
          <CardPreview type={type} brand={brand} status={status} variant={page.artVariant} />
        </View>
        {status !== 'active' && <InactiveCardBanner />}
        <CardActions
          page={page}
          isUnfreezing={isUpdatingStatus && !isConfirming}
          onShowDetails={() => detailsSheet.current?.present()}
          onFreeze={() => setIsConfirming(true)}
        />
        {page.canAddToWallet && <CardWalletSlot card={card} />}
        <NewCardMonthlySummary card={card} />
        <NewCardAmountLimits card={card} canEdit={canEdit} onUpdated={refetch} />
        {page.flowsToken && (
          <NewCardFlowsSummary
            token={page.flowsToken}
            limit={10}
            variables={page.flowsVariables}
            cardId={cardId}
          />
        )}
        <NewCardCategoryControls
          authorizationControls={card.authorizationControls}
          cardId={cardId}
          canEdit={canEdit}
          onUpdated={refetch}
        />
        <NewCardDisputesSummary limit={5} cardId={cardId} />
        <CardTimelineEvents cardId={cardId} />
        <NewCardInfoSection
          cardholderName={cardholder.name}
          email={cardholder.email}
          phoneNumber={cardholder.phoneNumber}
          billingAddress={cardholder.billing?.address}
          brand={brand}
          type={type}
          status={status}
        />
      </LumoScrollView>
      {page.canShowDetails && (
        <CardDetailsBottomSheet ref={detailsSheet} cardId={cardId} cardholderName={cardholder.name} />
      )}
      <FreezeCardConfirmationBottomSheet
        visible={isConfirming}
        loading={isUpdatingStatus}
        onConfirm={() => void freeze()}
        onCancel={() => setIsConfirming(false)}
      />
    </Surface>
  )
}

type CardActionsProps = {
  page: ReturnType<typeof useCardPage>
  /**
   * Keeps the unfreeze action from being pressed again while its request is running.
   */
  isUnfreezing: boolean
  onShowDetails: () => void
  onFreeze: () => void
}

/**
 * Builds the row from the flags in page. A flag that is off puts false into the list, and the
 * filter drops it. With both rights, an active card ends up with card-details and freeze-card, an
 * inactive one with unfreeze-card alone, and a canceled one with an empty list.
 */
function CardActions({ page, isUnfreezing, onShowDetails, onFreeze }: CardActionsProps) {
  const intl = useIntl()
  const actions = [
    page.canShowDetails && {
      id: 'card-details',
      label: intl.formatMessage(messages.cardDetails),
      onPress: onShowDetails,
    },
    page.canUnfreeze && {
      id: 'unfreeze-card',
      label: intl.formatMessage(messages.unfreeze),
      // Runs at once, whereas freezing first opens the question.
      onPress: () => void page.unfreeze(),
      disabled: isUnfreezing,
    },
    page.canFreeze && { id: 'freeze-card', label: intl.formatMessage(messages.freeze), onPress: onFreeze },
  ].filter((action) => action !== false)
  // Null, so that a card without actions does not get an empty row.
  if (actions.length === 0) return null
  return <DSActionHScrollRow actions={actions} contentPaddingHorizontal={padding.spacing6} />
}

/**
 * The section is shown even when nothing was spent: the amount is then 0.
 */
function NewCardMonthlySummary({ card }: { card: CardDetailsRecord }) {
  const intl = useIntl()
  const { text } = useSemanticColors()
  const { spendUtilization } = card
  // The total is an amount in the currency of the utilization, so that one goes first. The card's
  // own currency serves when there is no utilization, and the zero is formatted in it.
  const currency = spendUtilization?.currency ?? card.currency
  // The server leaves out a period in which nothing was spent. "Last month" is the one that is running.
  const spent = spendUtilization?.lastMonth?.total ?? 0
  return (
    <View>
      <DSSectionHeader title={intl.formatMessage(messages.summaryTitle)} />
      <DSCard style={styles.summary}>
        <Text style={[TYPOGRAPHY.labelMedium, { color: text.secondary }]}>
          {intl.formatMessage(messages.spent)}
        </Text>
        <Text style={[TYPOGRAPHY.headingSemiBold, tabularFigures, { color: text.primary }]}>
          {intl.formatCurrency(spent, { currency })}
        </Text>
      </DSCard>
    </View>
  )
}

const { padding } = dsSizes

const styles = StyleSheet.create({
  inset: { marginHorizontal: padding.spacing6 },
  summary: { marginHorizontal: padding.spacing6, padding: padding.spacing5 },
})
