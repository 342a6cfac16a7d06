/*
 * Shows a preview of a card with either the wallet's button or the reason why the card cannot be
 * added. The outer component chooses between a spinner, the dialog and an error with a retry, and
 * keeps the close button above all three. The dialog asks findObstacle first and mounts the button
 * only if nothing stands in the way. The button's wrapper then checks the device itself and may
 * still show a reason instead.
 */
import { useIntl } from '@wisp/intl'
import type { ReactNode } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import LumoText from '@/design-system/classic/LumoText'
import { Surface } from '@/design-system/classic/Surface'
import { CancelIcon } from '@/design-system/icons/icons'
import { spacing } from '@/design-system/theme/spacing'
import {
  CardDetailsHeadless,
  type CardDetailsHeadlessResult,
  type CardDetailsRecord,
} from '@/money-management'
import { attach } from '@/money-management/core/attach'
import { scrollRegionProps } from '@/platform/accessibilityProps'
import { walletKit } from '@/platform/walletProvisioning'
import { useCurrentAccount } from '@/session/records/CurrentSessionProvider'
import { IconButton } from '@/ui/kit/composable/IconButton'
import LumoSpinner from '@/ui/kit/LumoSpinner'
import { MessageScreen } from '@/ui/kit/MessageScreen'
import { getCardArtVariant } from '../preview/cardArt'
import { CardPreview } from '../preview/CardPreview'
import { useCardRights } from '../useCardRights'
import { addToWalletMessages as messages, type WalletObstacle, walletObstacles } from './addToWalletMessages'
import { AppleWalletButtonWrapper } from './AppleWalletButtonWrapper'

/**
 * The card data and refetch are typed after the headless component's result, while onDismiss comes
 * from the screen that renders AddToAppleWallet.
 */
type UiProps = Pick<CardDetailsHeadlessResult, 'cardDetails' | 'refetch'> & { onDismiss: () => void }

function AddToAppleWalletDialogUi({ cardDetails, refetch, onDismiss }: UiProps) {
  const intl = useIntl()
  const { top, bottom } = useSafeAreaInsets()
  // Absent and ineligible provisioning data both become a null paymentNetwork below, so the dialog
  // has a single case to handle.
  const { isLoading, card, applePayPushProvisioning: wallet } = cardDetails
  return (
    <Surface fill style={{ paddingTop: top, paddingBottom: bottom }}>
      <View style={styles.toolbar}>
        <IconButton
          icon={CancelIcon}
          accessibilityLabel={intl.formatMessage(messages.close)}
          onPress={onDismiss}
        />
      </View>
      {isLoading ? (
        <LumoSpinner style={styles.spinner} />
      ) : card ? (
        <AddToAppleWalletDialog
          card={card}
          paymentNetwork={wallet?.isEligible ? wallet.paymentNetwork : null}
          onDismiss={onDismiss}
        />
      ) : (
        <MessageScreen
          type="error"
          title={intl.formatMessage(messages.cardFailed)}
          onActionPressed={() => void refetch()}
        />
      )}
    </Surface>
  )
}

type DialogProps = {
  card: CardDetailsRecord
  /** Null for a card that no wallet takes now. */
  paymentNetwork: string | null
  /**
   * Called here once the card has been added; the close button belongs to the parent.
   */
  onDismiss: () => void
}

function AddToAppleWalletDialog({ card, paymentNetwork, onDismiss }: DialogProps) {
  const intl = useIntl()
  // An account without an address leaves country undefined, and the card art is then chosen
  // without it.
  const { country } = useCurrentAccount().address ?? {}
  const { canReadSensitive } = useCardRights()
  const { id, type, brand, status, last4, cardholder, wallets } = card
  // Every missing network already yields an obstacle. The extra paymentNetwork check and the
  // notEligible fallback below are there for the compiler, which cannot see that link and needs a
  // plain string for the button.
  const obstacle = findObstacle(status, paymentNetwork, canReadSensitive)
  return (
    <ScrollView {...scrollRegionProps} contentContainerStyle={styles.page}>
      <View style={styles.header}>
        <LumoText accessibilityRole="header" typography="heading.large" color="color.text">
          {intl.formatMessage(messages.title)}
        </LumoText>
        <LumoText typography="body.large" color="color.text.subdued">
          {intl.formatMessage(messages.description)}
        </LumoText>
      </View>
      <View style={styles.preview}>
        <CardPreview
          type={type}
          brand={brand}
          status={status}
          variant={getCardArtVariant(card, country)}
          style={styles.art}
        />
      </View>
      {obstacle || !paymentNetwork ? (
        <Obstacle>{intl.formatMessage(walletObstacles[obstacle ?? 'notEligible'])}</Obstacle>
      ) : (
        <AppleWalletButtonWrapper
          cardId={id}
          cardholderName={cardholder.name}
          lastFour={last4}
          primaryAccountIdentifier={wallets?.primaryAccountIdentifier ?? ''}
          paymentNetwork={paymentNetwork}
          onSuccess={onDismiss}
          unavailable={<Obstacle>{intl.formatMessage(walletObstacles.notAddable)}</Obstacle>}
        />
      )}
    </ScrollView>
  )
}

/**
 * The order decides which reason is shown when several apply: first the build, then the card, then
 * the user's rights. An inactive card with no network, viewed without the right to read its
 * number, gives "frozen"; an active card on "mastercard" for the same user gives "noPermission".
 */
function findObstacle(
  status: string,
  paymentNetwork: string | null,
  canReadSensitive: boolean,
): WalletObstacle | undefined {
  if (walletKit === 'none') return 'noWallet'
  // The status matters only when there is no network. An inactive card that still has one goes on
  // to the permission check.
  if (!paymentNetwork) return status === 'inactive' ? 'frozen' : 'notEligible'
  return canReadSensitive ? undefined : 'noPermission'
}

/**
 * Serves both places where a reason can appear: instead of the button's wrapper, and inside it
 * when the device refuses the card.
 */
const Obstacle = ({ children }: { children: ReactNode }) => (
  <LumoText typography="body.medium" color="color.text" style={styles.obstacle}>
    {children}
  </LumoText>
)

/** Invites the user to add a card to the phone's wallet, or says why that is not possible. */
export const AddToAppleWallet = attach(CardDetailsHeadless, AddToAppleWalletDialogUi, {
  uuid: '00INH3QA',
  project: 'plinthar',
  component: 'AddToAppleWallet',
  headlessComponent: 'CardDetailsHeadless',
  ErrorComponent: false,
  LoadingFallback: <LumoSpinner />,
})

/**
 * With flexGrow on both page and preview, a short page fills the screen and the preview takes the
 * spare height, which pushes the button to the bottom; a tall page scrolls.
 */
const styles = StyleSheet.create({
  toolbar: { alignItems: 'flex-end', paddingHorizontal: spacing(2), paddingTop: spacing(1) },
  spinner: { flex: 1, width: '100%' },
  page: { flexGrow: 1, gap: spacing(3), paddingHorizontal: spacing(2.5), paddingVertical: spacing(2) },
  header: { gap: spacing(1) },
  preview: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
  art: { width: '100%', maxWidth: 312 },
  obstacle: { textAlign: 'center' },
})
