/*
 * Lays out a card's page, from its picture and action buttons to its activity and facts.
 * `useCardPage` turns the headless result into the flags and actions that decide which parts
 * appear; the view itself keeps little more than whether the freeze confirmation is open. Freezing
 * goes from the options sheet through a short timer to the overlay, and from there to
 * `page.freeze`. Unfreezing takes a single press. The sheets are opened through refs, the overlay
 * through state.
 */
import { useEffect, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { Surface } from '@/design-system/classic/Surface'
import { wispColor } from '@/design-system/classic/wispColor'
import { CardIcon, ControlsIcon, LockIcon, MoreIcon } from '@/design-system/icons/icons'
import { LumoPressable } from '@/design-system/modal/LumoPressable'
import { spacing } from '@/design-system/theme/spacing'
import { useTheme } from '@/design-system/theme/useTheme'
import type { CardDetailsHeadlessResult } from '@/money-management'
import { router } from '@/navigation/router'
import type { CapabilityToken } from '@/transport/tokens/CapabilityToken'
import { Button, ButtonIcon, ButtonText } from '@/ui/kit/composable/Button'
import { IconButton } from '@/ui/kit/composable/IconButton'
import LumoBottomSheet, { type LumoBottomSheetHandle } from '@/ui/kit/LumoBottomSheet'
import LumoScrollView from '@/ui/kit/LumoScrollView'
import { pageContent } from '@/ui/sections/look'
import { useIntl } from '@wisp/intl'
import { CardDisputesSummary } from '../activity/CardDisputesSummary'
import { CardFlowsSummary } from '../activity/CardFlowsSummary'
import { CardPreview } from '../preview/CardPreview'
import { CardDetailsBottomSheet } from './CardDetailsBottomSheet'
import { cardDetailsMessages as messages } from './cardDetailsMessages'
import { CardInfoSection } from './CardInfoSection'
import { CardPlaceholder } from './CardPlaceholder'
import { CardTimelineEvents } from './CardTimelineEvents'
import { CardWalletSlot } from './CardWalletSlot'
import { FreezeCardConfirmationOverlay } from './FreezeCardConfirmationOverlay'
import { InactiveCardBanner } from './InactiveCardBanner'
import { useCardPage } from './useCardPage'

export type CardDetailsUiProps = CardDetailsHeadlessResult & {
  /**
   * The view does not read it; it reaches `useCardPage` as part of `result`.
   */
  token: CapabilityToken | undefined
  /** False for cardholders, whose limits are the business's affair. */
  canViewSpendControls?: boolean
}

/** The sheet closes in this time, and only then does the overlay slide in. */
const sheetClosesInMs = 350

/** A card's page in the classic look. */
export function CardDetailsUi({ canViewSpendControls = true, ...result }: CardDetailsUiProps) {
  const intl = useIntl()
  // Runs on renders without a card too, since hooks have to be called in the same order each time.
  // It therefore stands above the early return.
  const page = useCardPage(result)
  const detailsSheet = useRef<LumoBottomSheetHandle>(null)
  const optionsSheet = useRef<LumoBottomSheetHandle>(null)
  const [isConfirming, setIsConfirming] = useState(false)
  // A ref, because a new timer needs no render and the cleanup has to find the latest one.
  const opening = useRef<ReturnType<typeof setTimeout>>(undefined)
  // Leaving the page within the 350 ms cancels the overlay. If no timer was started,
  // `clearTimeout(undefined)` does nothing.
  useEffect(() => () => clearTimeout(opening.current), [])

  const { cardDetails, isUpdatingStatus } = result
  const { isLoading, card } = cardDetails
  // Covers both loading and a card that could not be had; `isLoading` tells the placeholder which.
  // No hook may be added below this line, as it would be skipped whenever the card is missing.
  if (!card) return <CardPlaceholder isLoading={isLoading} onRetry={page.reload} />

  const { id: cardId, brand, type, status, cardholder } = card
  // The earlier timer is cleared first, so that a double tap leaves one running: taps at 0 and 100
  // ms open the overlay at 450 ms, once.
  const askToFreeze = () => {
    optionsSheet.current?.dismiss()
    clearTimeout(opening.current)
    opening.current = setTimeout(() => setIsConfirming(true), sheetClosesInMs)
  }
  // The overlay closes when `page.freeze` gives a truthy result. Otherwise it stays open, and the
  // user can confirm again or cancel.
  const freeze = async () => {
    if (await page.freeze()) setIsConfirming(false)
  }
  // Both actions share `isUpdatingStatus`, and the overlay tells them apart. During an update with
  // the overlay open, the overlay shows the progress and this is false; with it closed, the
  // unfreeze button shows it.
  const isUnfreezing = isUpdatingStatus && !isConfirming
  // The row of actions is left out when none of its buttons would appear, because an empty row
  // would still add a gap to the page. The sheets depend on the same flags as the buttons that
  // open them: change one condition without the other and a button may find an empty ref and do
  // nothing. They stand outside the scroll view, along with the overlay. The unfreeze button has
  // its own accessibility label because its text is removed while it loads.
  return (
    <Surface fill>
      <LumoScrollView contentContainerStyle={styles.page}>
        <View style={styles.top}>
          <CardPreview type={type} brand={brand} status={status} variant={page.artVariant} />
        </View>
        {status !== 'active' && <InactiveCardBanner />}
        {(page.canShowDetails || page.canUnfreeze || canViewSpendControls || page.canFreeze) && (
          <View style={[styles.top, styles.actions]}>
            <View style={styles.buttons}>
              {page.canShowDetails && (
                <Button
                  variant="secondary"
                  style={styles.button}
                  onPress={() => detailsSheet.current?.present()}
                >
                  <ButtonIcon icon={CardIcon} />
                  <ButtonText>{intl.formatMessage(messages.cardDetails)}</ButtonText>
                </Button>
              )}
              {page.canUnfreeze && (
                <Button
                  variant="secondary"
                  style={styles.button}
                  loading={isUnfreezing}
                  accessibilityLabel={intl.formatMessage(messages.unfreeze)}
                  onPress={() => void page.unfreeze()}
                >
                  {!isUnfreezing && (
                    <>
                      <ButtonIcon icon={LockIcon} />
                      <ButtonText>{intl.formatMessage(messages.unfreeze)}</ButtonText>
                    </>
                  )}
                </Button>
              )}
              {canViewSpendControls && (
                <Button
                  variant="secondary"
                  style={styles.button}
                  onPress={() =>
                    router.navigate({
                      pathname: '/balances/cards/[cardId]/spend-control',
                      params: { cardId },
                    })
                  }
                >
                  <ButtonIcon icon={ControlsIcon} />
                  <ButtonText>{intl.formatMessage(messages.spendControls)}</ButtonText>
                </Button>
              )}
            </View>
            {page.canFreeze && (
              <IconButton
                icon={MoreIcon}
                variant="rounded"
                accessibilityLabel={intl.formatMessage(messages.moreOptions)}
                onPress={() => optionsSheet.current?.present()}
              />
            )}
          </View>
        )}
        {page.canAddToWallet && <CardWalletSlot card={card} />}
        {page.flowsToken && (
          <CardFlowsSummary
            token={page.flowsToken}
            limit={10}
            variables={page.flowsVariables}
            cardId={cardId}
          />
        )}
        <CardDisputesSummary limit={10} cardId={cardId} />
        <CardTimelineEvents cardId={cardId} />
        <CardInfoSection
          cardholderName={cardholder.name}
          email={cardholder.email}
          phoneNumber={cardholder.phoneNumber}
          brand={brand}
          type={type}
          status={status}
        />
      </LumoScrollView>
      {page.canShowDetails && (
        <CardDetailsBottomSheet ref={detailsSheet} cardId={cardId} cardholderName={cardholder.name} />
      )}
      {page.canFreeze && (
        <LumoBottomSheet ref={optionsSheet} title={intl.formatMessage(messages.moreOptions)}>
          <FreezeRow onPress={askToFreeze} />
        </LumoBottomSheet>
      )}
      {isConfirming && (
        <FreezeCardConfirmationOverlay
          loading={isUpdatingStatus}
          onConfirm={() => void freeze()}
          onCancel={() => setIsConfirming(false)}
          cardType={type}
          cardBrand={brand}
          cardVariant={page.artVariant}
        />
      )}
    </Surface>
  )
}

/**
 * `onPress` is wrapped so that the caller's function does not receive the press event. The icon
 * takes a plain colour, so the one for the current theme is looked up here, whereas `LumoText`
 * accepts the colour's name.
 */
function FreezeRow({ onPress }: { onPress: () => void }) {
  const intl = useIntl()
  const { isDark } = useTheme()
  return (
    <LumoPressable accessibilityRole="button" onPress={() => onPress()} style={styles.option}>
      <LockIcon width={20} height={20} fill={wispColor('color.icon', isDark)} />
      <LumoText typography="body.medium" color="color.text" style={styles.optionText}>
        {intl.formatMessage(messages.freeze)}
      </LumoText>
    </LumoPressable>
  )
}

/**
 * `flexGrow` makes the buttons share the width of their line, so one that wraps onto a line of its
 * own fills it. The round options button is outside `buttons` and therefore stays beside them when
 * they wrap. `option` has a minimum height, not a fixed one, so that large text can make the row
 * taller.
 */
const styles = StyleSheet.create({
  // The sections' titles have room above them already.
  page: { ...pageContent, gap: spacing(2) },
  top: { marginHorizontal: spacing(2) },
  actions: { flexDirection: 'row', gap: spacing(1) },
  // On a narrow screen or with large text, the buttons stand below each other.
  buttons: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', gap: spacing(1) },
  button: { flexGrow: 1, paddingHorizontal: spacing(1) },
  option: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing(1.5),
    minHeight: spacing(7),
    paddingHorizontal: spacing(2),
  },
  optionText: { flexShrink: 1 },
})
