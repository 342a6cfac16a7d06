import type { V2FinancialAccountsPublicFinancialAccount } from '@contracts/v2.generated'
import type { Caller } from '../api/caller'
import type { Feature } from '../api/endpoints'
import { missing } from '../api/errors'
import { day, type Ledger } from '../ledger/ledger'
import { type FinancialAccount, holdingsOf, treasuryOf } from '../ledger/treasury'

export const financialAccounts: Feature = {
  query: {
    v2ListFinancialAccounts: ({ limit, types }, caller) => ({
      __typename: 'V2FinancialAccountsPublicListFinancialAccountsResponse',
      data: treasuryOf(caller.ledger)
        .accounts.filter(({ kind }) => !types || types.includes(kind))
        .slice(0, limit ?? 10)
        .map((account) => accountRecord(caller, account)),
    }),
    v2RetrieveFinancialAccount: ({ id }, caller) => accountRecord(caller, findAccount(caller, id)),
    v2ListTransactions: ({ flow }, { ledger }) => ({
      __typename: 'V2TransactionsListTransactionsResponse',
      data: treasuryOf(ledger)
        .movements.filter(({ id }) => !flow || id === flow)
        .slice(0, 20)
        .map(({ id, kind, settles }) => ({
          __typename: 'V2TransactionsTransaction',
          id: `trxn_${id}`,
          category: kind,
          status_transitions: {
            __typename: 'V2TransactionsStatusTransitions',
            posted_at: settles > Date.now() / 1000 ? null : toText(settles),
          },
          schedule_funds_availability:
            kind === 'outbound_payment'
              ? null
              : [{ __typename: 'V2TransactionsScheduledFundsAvailability', effective_at: toText(settles) }],
        })),
    }),
    v2GetProgramDetails: () => ({
      __typename: 'V2ProgramDetails',
      rate: { __typename: 'V2ProgramRate', percentage: 3.2, period: 'year' },
      next_disbursement_date: toText(Math.ceil(Date.now() / 1000 / day / 30) * 30 * day),
    }),
    v2SearchFlows: ({ statuses, types, created, amount, limit }, { ledger }) => ({
      __typename: 'V2FlowSearchResponse',
      data: treasuryOf(ledger)
        .movements.filter((move) => {
          const status = move.settles > Date.now() / 1000 ? 'processing' : 'succeeded'
          return (
            (!statuses || statuses.includes(status)) &&
            (!types || types.includes(move.kind)) &&
            // Movements know whole seconds only.
            (!created?.created_gte || move.created >= Math.floor(Date.parse(created.created_gte) / 1000)) &&
            (!amount?.amount || Math.abs(move.amount) === Number(amount.amount)) &&
            (!amount?.currency || move.currency === amount.currency)
          )
        })
        .slice(0, limit ?? 20)
        .map(({ id, kind }) => ({ __typename: 'V2FlowSearchFlowReference', id, type: kind })),
    }),
  },
  mutation: {
    v2UpdateFinancialAccount: ({ id, display_name }, caller) => {
      const account = findAccount(caller, id)
      account.name = display_name || null
      return accountRecord(caller, account)
    },
  },
}

const toText = (seconds: number) => new Date(seconds * 1000).toISOString()

export function findAccount({ ledger }: Caller, wanted: string): FinancialAccount {
  const account = treasuryOf(ledger).accounts.find(({ id }) => id === wanted)
  if (!account) throw missing('financial account')
  return account
}

const entry = (value: number, currency: string) => ({
  value: { __typename: 'V2Amount' as const, value, currency },
})

function balanceRecord(ledger: Ledger, account: FinancialAccount) {
  const holdings = holdingsOf(ledger, account)
  return {
    __typename: 'V2FinancialAccountsPublicFinancialAccountBalanceHash' as const,
    available: holdings.map(({ available, currency }) => ({
      __typename: 'V2FinancialAccountsPublicAvailableEntry' as const,
      ...entry(available, currency),
    })),
    inbound_pending: holdings.map(({ incoming, currency }) => ({
      __typename: 'V2FinancialAccountsPublicInboundPendingEntry' as const,
      ...entry(incoming, currency),
    })),
    outbound_pending: holdings.map(({ outgoing, currency }) => ({
      __typename: 'V2FinancialAccountsPublicOutboundPendingEntry' as const,
      ...entry(outgoing, currency),
    })),
  }
}

function accountRecord(caller: Caller, account: FinancialAccount): V2FinancialAccountsPublicFinancialAccount {
  const { ledger, business } = caller
  const balance = balanceRecord(ledger, account)
  return {
    __typename: 'V2FinancialAccountsPublicFinancialAccount',
    id: account.id,
    type: account.kind,
    status: account.status,
    country: business.country,
    display_name: account.name,
    feature_details: account.addresses.some(({ currency }) => currency === 'usd')
      ? {
          __typename: 'V2FeaturesPublicFeaturesApi',
          storage_financial_addresses: {
            __typename: 'V2FeaturesPublicStorageFinancialAddressesFeatureContainer',
            aba: {
              __typename: 'V2FeaturesPublicFeatureApi',
              id: 'storage_financial_addresses_aba',
              status: 'active',
            },
          },
        }
      : null,
    credit: null,
    multiprocessor_settlement: null,
    balance,
    storage:
      account.kind === 'storage'
        ? {
            __typename: 'V2FinancialAccountsPublicFinancialAccountStorageHash',
            holds_currencies: account.currencies,
            funds_holding_structure: 'for_benefit_of',
            funds_usage_type: 'business',
          }
        : null,
    payments:
      account.kind === 'payments'
        ? {
            __typename: 'V2FinancialAccountsPublicFinancialAccountPaymentsHash',
            default_currency: ledger.currency,
            settlement_currencies: [ledger.currency],
            balance_by_funds_type: {
              __typename: 'V2FinancialAccountsPublicBalanceByFundsType',
              payment_processing: balance,
              stored_value: null,
            },
          }
        : null,
  }
}
