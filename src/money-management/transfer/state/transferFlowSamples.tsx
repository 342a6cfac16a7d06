/*
 * Builds what tests of single transfer steps need: a flow context, a component that supplies it, a
 * flow definition and sample endpoints. Functions make them, so a call can override just the
 * fields that matter to a test. makeFlowContext starts from the empty flow and so has no source,
 * destination or active flow; a review step rendered on it throws until a test passes them. The
 * endpoints and the flow definition also serve tests that run the real TransferFlowProvider.
 */
import type { ReactNode } from 'react'
import { type Overrides, withOverrides } from '../../fixtures/withOverrides'
import { OBP_OBT_MIN_MAX_AMOUNT_BY_CURRENCY } from '../../sendMoney/rules/amountLimits'
import type {
  BankAccountEndpoint,
  FinancialAccountEndpoint,
  PaymentsBalanceEndpoint,
} from '../../transferSources/TransferEndpoint'
import type { TransferFlowDefinition } from '../flows/TransferFlowDefinition'
import { emptyTransferFlow, type TransferFlow, TransferFlowContext } from './TransferFlowContext'

// For tests of single steps.

/** Every setter records its calls. */
export const makeFlowContext = (overrides: Partial<TransferFlow> = {}): TransferFlow => ({
  ...emptyTransferFlow,
  merchantCountry: 'US',
  amount: { value: null, currency: 'usd' },
  setSource: jest.fn(),
  setDestination: jest.fn(),
  setAmountValue: jest.fn(),
  setDestinationAmountValue: jest.fn(),
  setLastEditedField: jest.fn(),
  setFxQuote: jest.fn(),
  setCurrencyConversionFee: jest.fn(),
  setCurrencyConversionResult: jest.fn(),
  setInternalNote: jest.fn(),
  setExpectedArrivalDate: jest.fn(),
  setOutboundTransferResult: jest.fn(),
  setIsReviewing: jest.fn(),
  ...overrides,
})

/**
 * Puts a finished flow straight into the context, with none of the state of TransferFlowProvider:
 * calling a mocked setter changes nothing that the step reads afterwards.
 */
export const MockFlowContextProvider = ({
  value,
  children,
}: {
  /**
   * Without it every render makes a new context with new mocks, so a test that checks a setter's
   * calls has to build the flow itself and pass it.
   */
  value?: TransferFlow
  children: ReactNode
}) => <TransferFlowContext value={value ?? makeFlowContext()}>{children}</TransferFlowContext>

/** Accepts every choice. */
export const makeTransferFlowProvider = (
  overrides: Partial<TransferFlowDefinition> = {},
): TransferFlowDefinition => ({
  flow: 'v2.outbound-transfer',
  minMaxAmountByCurrency: OBP_OBT_MIN_MAX_AMOUNT_BY_CURRENCY.DOMESTIC,
  isSourceRequired: true,
  isValidSource: jest.fn(() => ({ isValid: true })),
  isValidDestination: jest.fn(() => ({ isValid: true })),
  isValidFlow: jest.fn(() => ({ isValid: true })),
  ...overrides,
})

/**
 * Returns a factory, so the sample is stated once and each test applies its own overrides to it.
 */
const sampleOf =
  <Endpoint,>(sample: Endpoint) =>
  (overrides?: Overrides<Endpoint>): Endpoint =>
    withOverrides(sample, overrides)

/**
 * Shared by both bank account samples, so they fall into one group.
 */
const bankAccounts = { key: 'bank-accounts', title: 'Bank accounts' }

export const MockSource = {
  financialAccount: sampleOf<FinancialAccountEndpoint>({
    type: 'financial-account',
    id: 'fa_1-usd',
    title: 'USD',
    subtitle: 'Operating',
    currency: 'usd',
    balance: 50_000,
    group: { key: 'fa_1', title: 'Operating' },
    financialAccount: { id: 'fa_1', type: 'storage', status: 'open', displayName: 'Operating' },
  }),
  v1Payments: sampleOf<PaymentsBalanceEndpoint>({
    type: 'v1.payments',
    id: 'v1.payments-usd',
    title: 'USD',
    subtitle: 'Payments balance',
    currency: 'usd',
    balance: 20_000,
    sourceType: 'card',
    group: { key: 'v1.payments', title: 'Payments balance' },
  }),
  bankAccount: sampleOf<BankAccountEndpoint>({
    type: 'bank-account',
    id: 'pm_1',
    title: 'Hudson',
    subtitle: '•••• 6789',
    currency: 'usd',
    group: bankAccounts,
    payoutMethod: {
      id: 'pm_1',
      type: 'bank_account',
      bankAccount: { bankName: 'Hudson', last4: '6789', country: 'US', supportedCurrencies: ['usd'] },
    },
  }),
  v1BankAccount: sampleOf<BankAccountEndpoint>({
    type: 'bank-account',
    id: 'ba_1',
    title: 'Hudson ••••6789',
    currency: 'usd',
    group: bankAccounts,
    isV1ExternalAccount: true,
    isDefault: true,
  }),
}
