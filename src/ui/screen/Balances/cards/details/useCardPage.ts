/*
 * Turns a loaded card, the user's card rights and a token into what a card page needs: flags for
 * its buttons, an art variant, variables for the activity search, and actions. It also acts by
 * itself, setting the navigation title and handing reload errors to a toast. Freezing and
 * unfreezing share one helper that reports the outcome to the user and passes it back to the
 * caller.
 */
import { checkPermissions, useRefetchQueries } from '@wisp/data'
import { notificationAsync, NotificationFeedbackType } from 'expo-haptics'
import { useNavigation } from 'expo-router'
import { useLayoutEffect, useMemo } from 'react'
import showToast from '@/design-system/toast/showToast'
import { formatLast4Cards } from '@/intl/displayFormatters'
import {
  type CardDetailsHeadlessResult,
  cardDisputesQuery,
  getCardFlowsVariables,
  searchFlowsQuery,
} from '@/money-management'
import { useSession } from '@/session/records/useSession'
import { useToastOnError } from '@/transport/errors/useToastOnError'
import type { CapabilityToken } from '@/transport/tokens/CapabilityToken'
import { type MessageDescriptor, useIntl } from '@wisp/intl'
import { getCardName } from '../list/cardRow'
import { getCardArtVariant } from '../preview/cardArt'
import { useCardRights } from '../useCardRights'
import { cardDetailsMessages as messages } from './cardDetailsMessages'

const drawNothing = () => null

type CardPage = CardDetailsHeadlessResult & { token: CapabilityToken | undefined }

/** What both looks of a card's page share: its title, what the user may do, and what they hear of it. */
export function useCardPage({
  cardDetails,
  refetch,
  refetching,
  reloadError,
  freezeCard,
  unfreezeCard,
  token,
}: CardPage) {
  const intl = useIntl()
  const navigation = useNavigation()
  const { canReadSensitive, canWrite } = useCardRights()
  const merchantCountry = useSession().sessionInfo?.account.address?.country
  const { card, applePayPushProvisioning } = cardDetails

  const refetchQueries = useRefetchQueries()
  // A rejected refetch is dropped here so that it doesn't surface as an unhandled rejection; the
  // user hears of it through reloadError in the line below.
  const reload = () => void refetch().catch(() => {})
  useToastOnError(refetching, reloadError)

  const title = card && `${getCardName(card)} ${formatLast4Cards(card.last4)}`
  // Runs before the screen is painted, so the header doesn't show an older title first. Until
  // there is a card the title is empty and the header's options are left alone.
  useLayoutEffect(() => {
    if (title) navigation.setOptions({ title, headerRight: drawNothing })
  }, [navigation, title])

  async function changeStatus(
    change: () => Promise<{ success: boolean }>,
    done: MessageDescriptor,
  ): Promise<boolean> {
    // A refused change is expected as success: false. If the call rejects instead, toast and
    // haptics are skipped and the rejection goes on to the caller.
    const { success } = await change()
    showToast(success ? 'success' : 'error', intl.formatMessage(success ? done : messages.statusUnchanged))
    const feedback = success ? NotificationFeedbackType.Success : NotificationFeedbackType.Error
    // Not awaited, and failures are ignored: a device without haptics must not affect the result
    // of the change.
    notificationAsync(feedback).catch(() => {})
    return success
  }

  // The memo depends on the id, not on the card: a reload that brings a new object for the same
  // card keeps the same variables.
  const cardId = card?.id
  // Memoized: new variables would restart the search.
  const flowsVariables = useMemo(() => (cardId ? getCardFlowsVariables(cardId) : undefined), [cardId])

  // Freezing needs an 'active' card and unfreezing an 'inactive' one, so the two are never offered
  // together. With another status, or before the card is there, neither is.
  return {
    reload,
    /** With the sections below the card. */
    reloadAll: () => {
      reload()
      void refetchQueries([searchFlowsQuery, cardDisputesQuery])
    },
    artVariant: getCardArtVariant(card ?? {}, merchantCountry),
    canWrite,
    canShowDetails: canReadSensitive && card?.status === 'active',
    canFreeze: canWrite && card?.status === 'active',
    canUnfreeze: canWrite && card?.status === 'inactive',
    canAddToWallet: canReadSensitive && applePayPushProvisioning?.isEligible === true,
    /** Missing when the user may not search the account's activity. */
    flowsToken: token && checkPermissions(token, { Query_v2SearchFlows: true }),
    flowsVariables,
    /** Both resolve with whether the card has changed. */
    freeze: () => changeStatus(freezeCard, messages.frozen),
    unfreeze: () => changeStatus(unfreezeCard, messages.unfrozen),
  }
}
