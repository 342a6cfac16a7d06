/*
 * Shows where money in one currency can be sent to an account, and lets the user request such an
 * address if there is none. `AddressSection` checks permissions and loads the list; `Address`
 * draws each entry as rows of details, and `AddressStatus` below them covers loading, failure,
 * waiting and the empty case. A retry counts `attempt` up, which is the key of the headless
 * component, so it is mounted anew. Sensitive values are masked row by row until revealed.
 */
import { useState } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import type { IconComponent } from '@/design-system/icons/createIcon'
import { CopyIcon, EyeIcon, EyeOffIcon } from '@/design-system/icons/icons'
import { useRowStacking } from '@/design-system/row/rowLayout'
import { useSemanticColors } from '@/design-system/theme/useTheme'
import { dsSizes } from '@/design-system/tokens2026/dsSizes'
import { tabularFigures } from '@/design-system/tokens2026/tabularFigures'
import {
  currencyToFinancialAddressType,
  FinancialAddressDetailsHeadless,
  type NormalizedFinancialAddress,
  STABLECOIN_US_BANK_ACCOUNT_BIC,
  useDisplayStablecoinUsBankAccountBic,
} from '@/money-management'
import type { AddressDetails } from '@/money-management/financialAddress/FinancialAddressDetailsHeadless'
import { useFundingCurrencyWarningMessage } from '@/money-management/stablecoins/fundingCurrencyTexts'
import { isStablecoinCurrency } from '@/money-management/stablecoins/stablecoins'
import { useCurrentAccount } from '@/session/records/CurrentSessionProvider'
import { useSessionLoading } from '@/session/records/useSession'
import type { CapabilityToken } from '@/transport/tokens/CapabilityToken'
import LumoSpinner from '@/ui/kit/LumoSpinner'
import { useCopyToClipboard } from '@/ui/kit/useCopyToClipboard'
import { LookButton, LookText, SectionHeading } from '@/ui/sections/look'
import { useResetOnRefresh } from '@/ui/sections/RefreshContext'
import { SectionFailure } from '@/ui/sections/SectionFailure'
import { checkPermissions } from '@wisp/data'
import { useIntl } from '@wisp/intl'
import { Rows, useRowStyle } from '../parts/rows'
import { Block } from '../parts/Sheet'
import { addressMessages as messages } from './addressMessages'
import { type AddressRow, getAddressRows, mask } from './addressRows'

/**
 * `token`, `financialAccountId` and `currency` are passed straight to the headless component.
 * `canRequest` is kept apart, as it only governs the request button.
 */
type Props = {
  token: CapabilityToken
  financialAccountId: string
  currency: string
  /** The server gives details only to open storage accounts. */
  canRequest: boolean
}

/** The bank details or the wallet at which an account receives one currency. */
export function AddressSection({ canRequest, ...props }: Props) {
  const intl = useIntl()
  // A missing country becomes undefined here, which the details and the rows accept.
  const merchantCountry = useCurrentAccount().address?.country ?? undefined
  const { testMode } = useSessionLoading()
  // A retry lists the addresses anew and does not repeat the request, which may have succeeded without an answer.
  const [attempt, setAttempt] = useState(0)
  // The outer function is the state initializer and the inner one is the value kept, so `retry`
  // has one identity for the life of the section. The updater form lets it count on from the
  // latest attempt although it was created in the first render.
  const [retry] = useState(() => () => setAttempt((before) => before + 1))
  // Without the list, "no details yet" would be a guess.
  if (
    !checkPermissions(props.token, {
      Query_v2ListFinancialAddresses: true,
      Query_v2ListFinancialAddressesV2: true,
    })
  )
    return null
  return (
    <View>
      <SectionHeading title={intl.formatMessage(messages.title)} />
      <FinancialAddressDetailsHeadless
        key={attempt}
        {...props}
        merchantCountry={merchantCountry}
        isLivemode={!testMode}
      >
        {({ addressDetails }) => (
          <View style={styles.addresses}>
            {addressDetails.addresses?.map((address, _index, { length }) => (
              <Address
                key={address.id}
                address={address}
                balanceCurrency={props.currency}
                merchantCountry={merchantCountry}
                hasTitle={length > 1 || address.currency !== props.currency}
              />
            ))}
            <AddressStatus details={addressDetails} canRequest={canRequest} onRetry={retry} />
          </View>
        )}
      </FinancialAddressDetailsHeadless>
    </View>
  )
}

/**
 * `details` is what the headless component reports, including `requestAddress`, which may be
 * absent.
 */
type StatusProps = Pick<Props, 'canRequest'> & { details: AddressDetails; onRetry: () => void }

/**
 * The order of the checks matters. Loading and failure come first, because an empty list means
 * nothing until the load has succeeded. A pending request comes before the check for addresses, so
 * its notice also shows below addresses that already exist.
 */
function AddressStatus({ details, canRequest, onRetry }: StatusProps) {
  const intl = useIntl()
  const { isLoading, error, addresses, requestAddress, isRequestingAddress, addressProvisioningPending } =
    details
  // The messages name the currency by its code in capitals, so 'usd' is put in as 'USD'.
  const values = { currency: details.currency.toUpperCase() }
  if (isLoading) return <LumoSpinner size="small" style={styles.spinner} />
  if (error) return <AddressFailure error={error} onRetry={onRetry} />
  if (isRequestingAddress || addressProvisioningPending) {
    return (
      <Block>
        <View role="status" style={styles.pending}>
          <LumoSpinner size="small" />
          <LookText kind="label" style={styles.texts}>
            {intl.formatMessage(messages.pending, values)}
          </LookText>
        </View>
      </Block>
    )
  }
  // `Address` has already drawn them, and there is nothing to add. A missing list and an empty one
  // both go on to the "none" message.
  if (addresses?.length) return null

  // Can be empty for a currency without an address type; the request button is then left out.
  const type = currencyToFinancialAddressType(details.currency)
  // The server sets up a stablecoin's wallet by itself. What can be requested is a bank account that funds it.
  const request = () =>
    type === 'crypto_wallet'
      ? requestAddress?.('us_bank_account', undefined, 'us_bank_account')
      : requestAddress?.()
  return (
    <Block>
      <LookText kind="label">{intl.formatMessage(messages.none, values)}</LookText>
      {canRequest && requestAddress && type && (
        <LookButton type="secondary" label={intl.formatMessage(messages.request)} onPress={request} />
      )}
    </Block>
  )
}

/**
 * Offers a retry by its button and also on a refresh of the whole screen, both through the same
 * `onRetry`.
 */
function AddressFailure({ error, onRetry }: { error: unknown; onRetry: () => void }) {
  useResetOnRefresh(onRetry)
  // Told apart by the exact message text: an error that says 'timeout' gets the "slow" message,
  // any other the general one.
  const isSlow = error instanceof Error && error.message === 'timeout'
  return (
    <SectionFailure
      text={useIntl().formatMessage(isSlow ? messages.slow : messages.failed)}
      onRetry={onRetry}
    />
  )
}

type AddressProps = {
  address: NormalizedFinancialAddress
  /** The currency that the received money becomes. The address itself does not always name it. */
  balanceCurrency: string
  merchantCountry: string | undefined
  /**
   * Set when there are several addresses to tell apart, or when a single one is in another
   * currency than the balance, such as a 'usd' bank account that funds a stablecoin.
   */
  hasTitle: boolean
}

/**
 * Draws one address. The rows come from `getAddressRows`, and their labels serve as keys, so they
 * must differ within an address. Without credentials there are no rows. The warning appears only
 * for a wallet whose network is known.
 */
function Address({ address, balanceCurrency, merchantCountry, hasTitle }: AddressProps) {
  const intl = useIntl()
  const credentials = useCredentials(address)
  const wallet = credentials?.crypto_wallet
  const title = wallet ? messages.wallet : messages.bankTransfer
  return (
    <View style={styles.address}>
      {hasTitle && (
        <Block>
          <LookText kind="strong">
            {intl.formatMessage(title, { currency: address.currency.toUpperCase() })}
          </LookText>
        </Block>
      )}
      <Rows>
        {credentials &&
          getAddressRows(intl, credentials, merchantCountry).map((row) => (
            <DetailRow key={row.label} {...row} />
          ))}
      </Rows>
      {wallet?.network && <FundingWarning currency={balanceCurrency} network={wallet.network} />}
    </View>
  )
}

/** The server leaves out the BIC of the US bank account behind a stablecoin balance. */
function useCredentials({ credentials, settlement_currency: settled }: NormalizedFinancialAddress) {
  // Called before the early return, as hooks must run in the same order on each render.
  const isBicShown = useDisplayStablecoinUsBankAccountBic()
  const usBankAccount = credentials?.us_bank_account
  // The credentials stay as they are unless the BIC is to be shown, there is a US bank account
  // without one, and the money settles in a stablecoin. A BIC sent by the server is therefore
  // kept.
  if (!isBicShown || !usBankAccount || usBankAccount.bic || !settled || !isStablecoinCurrency(settled)) {
    return credentials
  }
  // Builds new objects, so the address handed in by the headless component is not changed.
  return { ...credentials, us_bank_account: { ...usBankAccount, bic: STABLECOIN_US_BANK_ACCOUNT_BIC } }
}

/**
 * A component of its own because the hook needs a network and cannot be called conditionally
 * inside `Address`.
 */
function FundingWarning(wallet: { currency: string; network: string }) {
  const { formatWarningMessage } = useFundingCurrencyWarningMessage(wallet)
  return (
    <Block>
      <LookText kind="detail">{formatWarningMessage()}</LookText>
    </Block>
  )
}

/**
 * Shows one detail with its buttons. These depend on `copyValue`, so a sensitive row needs one to
 * be revealed at all. Copying takes `copyValue`, not the text on display, and works while the
 * value is still masked.
 */
function DetailRow({ label, value, copyValue, isSensitive = false, note }: AddressRow) {
  const intl = useIntl()
  const { stackRow } = useRowStacking()
  // Kept per row: revealing one value leaves the others masked, and a remount, as after a retry,
  // masks it again.
  const [isRevealed, setIsRevealed] = useState(false)
  // The clipboard helper is told when a value is sensitive. Its message carries the label and not
  // the value.
  const copy = useCopyToClipboard({
    message: intl.formatMessage(messages.copied, { label }),
    sensitive: isSensitive,
  })
  return (
    <View style={[useRowStyle(), stackRow && styles.stacked]}>
      <View style={stackRow ? styles.wideTexts : styles.texts}>
        <LookText kind="detail">{label}</LookText>
        <LookText kind="strong" style={tabularFigures}>
          {isSensitive && !isRevealed ? mask(value) : value}
        </LookText>
        {note !== undefined && <LookText kind="detail">{note}</LookText>}
      </View>
      {copyValue !== undefined && (
        <View style={styles.buttons}>
          {isSensitive && (
            <RowButton
              icon={isRevealed ? EyeOffIcon : EyeIcon}
              label={intl.formatMessage(isRevealed ? messages.hide : messages.show, { label })}
              onPress={() => setIsRevealed(!isRevealed)}
            />
          )}
          <RowButton
            icon={CopyIcon}
            label={intl.formatMessage(messages.copy, { label })}
            onPress={() => void copy(copyValue)}
          />
        </View>
      )}
    </View>
  )
}

/**
 * An icon alone says nothing to a screen reader, so the label is required and names both the
 * action and the row.
 */
function RowButton({
  icon: Icon,
  label,
  onPress,
}: {
  icon: IconComponent
  label: string
  onPress: () => void
}) {
  const { icons } = useSemanticColors()
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={label}
      onPress={onPress}
      style={({ pressed }) => [styles.button, pressed && styles.pressed]}
    >
      <Icon width={20} height={20} fill={icons.primary} />
    </Pressable>
  )
}

const { padding } = dsSizes

/**
 * A 20-point icon centred in a 44-point button leaves 12 points of touch area on each side.
 */
const styles = StyleSheet.create({
  addresses: { gap: padding.spacing5 },
  address: { gap: padding.spacing2 },
  spinner: { alignSelf: 'center', paddingVertical: padding.spacing7 },
  pending: { flexDirection: 'row', alignItems: 'center', gap: padding.spacing4 },
  texts: { flex: 1, minWidth: 0 },
  stacked: { flexDirection: 'column', alignItems: 'flex-start', gap: 0 },
  wideTexts: { alignSelf: 'stretch' },
  // The icons line up with the row's edge; their touch targets reach past it.
  buttons: { flexDirection: 'row', marginHorizontal: -padding.spacing4 },
  button: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  pressed: { opacity: 0.7 },
})
