/*
 * Checks how the networks for a payout are worked out, first through plain functions fed from
 * tables, then through the hooks that gather the same facts from queries and the merchant's
 * configuration. A table case spreads a few changed fields over a shared baseline, so it shows
 * just what makes the difference. The hook tests render inside the provider of a test logic, which
 * serves or refuses requests and keeps a record of them. The last cases cover the name given to a
 * recipient and the one network picked from the active features.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native'
import { refuse } from '@wisp/data/testing'
import type { OutboundDestination } from '../../recipients/OutboundDestination'
import {
  getNetworkFromRecipientFeatures,
  getRecipientFromAccount,
  getRecipientFromAccountOrId,
} from '../../recipients/recipientFromAccount'
import { createTestLogic, tokenWith } from '../../testing'
import { deriveRecipientNetworkStatuses, type RecipientNetworkFacts } from './deriveRecipientNetworkStatuses'
import { deriveRecipientPayoutMethods } from './deriveRecipientPayoutMethods'
import { useDerivedRecipientNetworks } from './useDerivedRecipientNetworks'
import { usePayoutMethodNetworkLookup } from './usePayoutMethodNetworkLookup'
import { usePayoutNetworkEligibility } from './usePayoutNetworkEligibility'

/**
 * A feature needs this status to be usable. `pending`, in the last table, is not enough.
 */
const active = { status: 'active' }
/**
 * The schemes are what the account itself accepts, apart from which features the recipient has
 * active. Both must agree: with `wire` active but an account that takes just `local`, the result
 * is `not wire`.
 */
const bankWith = (...enabledDeliverySchemes: string[]) => ({
  id: 'bank',
  type: 'bank_account',
  bankAccount: { enabledDeliverySchemes },
})
const bank = bankWith('local', 'wire')
const card: OutboundDestination = { id: 'card', type: 'card', card: { last4: '4242' } }

/**
 * Left as it is, this gives `['local']`. Wire is supportable and active, but with both wire flags
 * off it is not even listed as disabled. Cases replace whole top-level fields, so a nested object
 * such as `recipientFeatures` has to be given complete.
 */
const facts: RecipientNetworkFacts = {
  supportableFeatures: ['bank_accounts_local', 'bank_accounts_wire'],
  recipientFeatures: { bank_accounts: { local: active, wire: active } },
  destination: bankWith('local'),
  recipientCountry: 'US',
  domesticWiresEnabled: false,
  crossBorderWiresEnabled: false,
  payoutToCardsEnabled: false,
  instantToBankEnabled: false,
  cryptoEnabled: false,
}
/**
 * Keeps a network that is listed but disabled, such as `not wire`, apart from one that is absent.
 * The order counts as well, since whole arrays are compared.
 */
const list = (given: Partial<RecipientNetworkFacts>) =>
  deriveRecipientNetworkStatuses({ ...facts, ...given }).map(
    ({ network, enabled }) => `${enabled ? '' : 'not '}${network}`,
  )
/**
 * The supportable feature stays the same for every country, and just the active scheme varies. So
 * these cases show that the recipient's country decides which scheme has to be active: `rtp` will
 * do for the US but not for Canada. The destination is still the baseline account with `local`
 * alone, so an instant transfer does not depend on its delivery schemes.
 */
const instantly = (recipientCountry: string, scheme: string) => ({
  supportableFeatures: ['bank_accounts_npp'],
  recipientFeatures: { bank_accounts: { [scheme]: active } },
  recipientCountry,
  instantToBankEnabled: true,
})

// Unknown supportable features list nothing at all, while missing recipient features still list
// `local`, but as disabled. Apple Pay is paid over `card` although its destination has no `card`
// details.
test.each<[string, Partial<RecipientNetworkFacts>, string[]]>([
  ['a local account', {}, ['local']],
  ['wires that the account does not take', { domesticWiresEnabled: true }, ['local', 'not wire']],
  ['nothing known about the recipient', { supportableFeatures: null }, []],
  ['a feature that is not active', { recipientFeatures: null }, ['not local']],
  [
    'Apple Pay',
    {
      supportableFeatures: ['cards'],
      recipientFeatures: { cards: active },
      destination: { type: 'apple_pay', applePay: {} },
      payoutToCardsEnabled: true,
    },
    ['card'],
  ],
  ['an instant transfer to the US', instantly('US', 'rtp'), ['instant']],
  ['one to France', instantly('FR', 'sepa_instant'), ['instant']],
  ['one to Australia', instantly('AU', 'npp'), ['instant']],
  ['one to Canada', instantly('CA', 'rtp'), ['not instant']],
])('networks with %s', (_case, given, networks) => {
  expect(list(given)).toEqual(networks)
})

/**
 * The capabilities stand in another order than the expected methods, which shows that the
 * derivation sets the order: `pix` comes first here and fourth in the result. `cards` yields
 * nothing until the recipient has a card destination.
 */
const setup = {
  capabilities: ['pix', 'bank_accounts_wire', 'bank_accounts_rtp', 'bank_accounts_local', 'cards', 'link'],
  merchantConfiguration: { country: 'US', disallowedFeatures: [] as string[] },
  recipientCountry: 'US',
  canSendPayoutLink: false,
  hasExistingCardDestination: false,
  hasCryptoCapability: false,
  borderlessCryptoEnabled: false,
}
/**
 * Takes away `instant` although the capability `bank_accounts_rtp` is still there, so the
 * merchant's configuration can overrule what the country supports.
 */
const withoutInstant = { country: 'US', disallowedFeatures: ['instant-to-bank'] }

// `payout_link` needs no capability, but it does depend on the recipient's country: offered for
// the US, not for GB. It is a different method from `link`, which comes from a capability.
test.each<[Partial<typeof setup>, string[]]>([
  [{}, ['instant', 'local', 'wire', 'pix', 'link']],
  [{ merchantConfiguration: withoutInstant }, ['local', 'wire', 'pix', 'link']],
  [{ capabilities: ['cards'], hasExistingCardDestination: true }, ['card']],
  [{ capabilities: [], canSendPayoutLink: true }, ['payout_link']],
  [{ capabilities: [], canSendPayoutLink: true, recipientCountry: 'GB' }, []],
])('a new recipient with %j is offered %j', (given, methods) => {
  expect(deriveRecipientPayoutMethods({ ...setup, ...given })).toEqual(methods)
})

const capabilities = 'v2RetrieveRecipientConfigurationSupportableCapabilities'
const international = {
  enabled: true as const,
  sendFlowMerchantConfigFlags: {},
  merchantCountry: 'US',
  token: tokenWith(`Query_${capabilities}`),
}

// One hook instance goes through all the stages by rerendering, so the failure and the retry share
// the same query state.
test('the networks of a country are looked up, again after a failure', async () => {
  const logic = createTestLogic({ [capabilities]: refuse(500, {}) })
  const { result, rerender } = renderHook(useDerivedRecipientNetworks, {
    wrapper: logic.Provider,
    initialProps: { internationalSend: { enabled: false }, country: 'DE' } as Parameters<
      typeof useDerivedRecipientNetworks
    >[0],
  })
  // With international sending off, the country `DE` has no influence and no capabilities are
  // needed.
  expect(result.current.networks).toEqual(['local'])
  // No country has been chosen yet, so the query is skipped and there is nothing to offer. The
  // request count below covers this render and the one before it.
  rerender({ internationalSend: international, country: '' })
  expect(result.current.networks).toEqual([])
  expect(logic.requests).toHaveLength(0)

  rerender({ internationalSend: international, country: 'DE' })
  await waitFor(() => expect(result.current.networksError).not.toBeNull())
  // `crypto_wallets` is supportable but must not come back from the hook, and `local` must precede
  // `wire` although the reply has them the other way round.
  const recipient = ['crypto_wallets', 'bank_accounts_wire', 'bank_accounts_local']
  // The new answer has to be in place before the retry, or the refetch would meet the refusal
  // again.
  logic.serve({ [capabilities]: { supportable_capabilities: { recipient } } })
  await act(() => result.current.onRetryNetworks())
  await waitFor(() =>
    expect(result.current).toMatchObject({ networks: ['local', 'wire'], networksError: null }),
  )
})

const features = { bank_accounts: { local: active, wire: active }, cards: active }
/**
 * Supports local transfers, wires and cards, and all three are active in `features`. What is
 * missing from a result below is therefore due to the merchant, the flags or the payout method.
 */
const account = {
  id: 'mill',
  name: 'Mill',
  email: null,
  configuration: {
    supportable_features: { recipient_data: ['bank_accounts_local', 'bank_accounts_wire', 'cards'] },
    recipient_data: { default_outbound_destination: null, features },
  },
  legal_entity_data: { country: 'US' },
}

test('which networks a payout method may use depends on the merchant and on the method', () => {
  const { Provider } = createTestLogic()
  // A merchant country of `null` stands for international sending being off. Without an `id`, the
  // first of `payoutMethods` is used, here the bank.
  const find = (merchantCountry: string | null, id?: string, payoutMethods = [bank, card]) => {
    const options = {
      internationalSend: merchantCountry
        ? { ...international, merchantCountry, merchantDefaultCurrency: 'usd', fetchRates: jest.fn() }
        : { enabled: false as const },
      accountData: { v2RetrieveAccount: account } as unknown as Parameters<
        typeof usePayoutNetworkEligibility
      >[0]['accountData'],
      payoutMethodsData: { v2ListPayoutMethods: { data: [bankWith('local', 'wire')] } },
      payoutMethods,
    }
    return renderHook(() => usePayoutNetworkEligibility(options), {
      wrapper: Provider,
    }).result.current.getEligibleNetworks(id)
  }
  // Covers, in turn, the default method, a card by its id, an id that is not in the list, and
  // sending that is switched off.
  expect(find('US')).toEqual(['local', 'wire'])
  expect(find('US', 'card')).toEqual(['card'])
  expect(find('US', 'gone')).toEqual([])
  expect(find(null)).toEqual([])
  // No wires leave Canada.
  expect(find('CA')).toEqual(['local'])
  // A payout method of type `link` is neither a bank account nor a card, so it has no networks
  // even as the default.
  expect(find('US', undefined, [{ id: 'link', type: 'link' }] as never)).toEqual([])
})

test('the lookup knows only banks and the platform itself', () => {
  // Still has the type `bank_account` from the spread, so this also checks that the wallet is
  // recognized before the type is looked at.
  const wallet = { ...bank, id: 'wallet', networkBusinessProfileWallet: { networkBusinessProfile: 'nbp_1' } }
  const { result } = renderHook(() =>
    usePayoutMethodNetworkLookup({
      payoutMethodsData: { v2ListPayoutMethods: { data: [bank, card, wallet] } },
      accountData: { v2RetrieveAccount: account },
      recipientFeatures: features,
    }),
  )
  const find = result.current.getPayoutMethodNetworks
  // The account takes wires too, but the lookup leaves them out until the caller passes a wire
  // flag.
  expect(find('bank')).toEqual(['local'])
  expect(find('bank', { crossBorderWiresEnabled: true })).toEqual(['local', 'wire'])
  // The flag makes no difference, because a destination that is not a bank account is turned away
  // before any flags are read.
  expect(find('card', { payoutToCardsEnabled: true })).toEqual([])
  expect(find('wallet')).toEqual(['profile_fa_to_fa'])
  expect(find('gone')).toEqual([])
})

test('a recipient without a name of their own has that of the business or person', () => {
  // The empty name counts as none, otherwise the fallback to the legal entity would not be
  // reached.
  const nameless = { id: 'r', name: '', email: null }
  const of = (legal_entity_data: Parameters<typeof getRecipientFromAccount>[0]['legal_entity_data']) =>
    getRecipientFromAccount({ ...nameless, legal_entity_data })
  expect(of({ business_type: 'company', name: 'Mill Ltd', country: 'US' })).toMatchObject({
    name: 'Mill Ltd',
    country: 'US',
  })
  // A given name without a surname must stand alone, with no space after it.
  expect(of({ business_type: 'individual', representative: { given_name: 'Ada' } }).name).toBe('Ada')
  expect(of(null)).toMatchObject({ name: null, country: null })
  // With no account loaded, the id is still kept, so the result can be shown and used.
  expect(getRecipientFromAccountOrId(undefined, 'r')).toEqual({ id: 'r', name: null, email: null })
})

// With no destination and both bank features active, `local` is preferred to `wire`. A card that
// is pending gives `null` and does not fall back to the active bank features.
test.each([
  [features, undefined, 'local'],
  [{ bank_accounts: { wire: active } }, bank, 'wire'],
  [features, card, 'card'],
  [{ ...features, cards: { status: 'pending' } }, card, null],
  [features, { type: 'crypto_wallet' }, null],
])('with %j, %j is paid over %s', (given, destination, network) => {
  expect(getNetworkFromRecipientFeatures(given, destination)).toBe(network)
})
