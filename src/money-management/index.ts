/**
 * What the rest of the app uses of the shared money logic. Code inside the shared logic imports the modules directly.
 * What no screen uses yet is in awaitingScreens.ts.
 */

// Balances
export { AccountSummarySectionHeadless } from './balances/AccountSummarySectionHeadless'
export type {
  AccountSummaryEntry,
  FinancialAccountEntry,
  PaymentsEntry,
  ReservedFundsEntry,
  VaultEntry,
} from './balances/AccountSummaryEntry'
export { balancesPageTitleMessages } from './balances/useBalancesPageTitle'
export type { BucketItem, DisplayItem } from './balances/bucketCurrencyBalances'
export { currencyBucketingMessages } from './balances/useCurrencyBucketing'
export { DelayedAvailabilityHeadless } from './balances/DelayedAvailabilityHeadless'
export { IncomingPaymentsHeadless } from './balances/IncomingPaymentsHeadless'
export type { MoneyAmount } from './balances/MoneyAmount'
export { TotalBalanceHeadless } from './balances/TotalBalanceHeadless'
export { useBalancesPageTitle } from './balances/useBalancesPageTitle'
export { default as useMoneyManagementAccountsSummaryQuery } from './balances/useMoneyManagementAccountsSummaryQuery'

// Accounts
export { BalanceBreakdownTooltipHeadless } from './accounts/BalanceBreakdownTooltipHeadless'
export { FinancialAccountDetailsHeadless } from './accounts/FinancialAccountDetailsHeadless'
export { useRefetchFinancialAccountDetailsQueries } from './accounts/FinancialAccountDetailsQueries'
export {
  FINANCIAL_ACCOUNT_NAME_MAX_LENGTH,
  hasValidDdaFinancialAccountNameCharacters,
} from './accounts/financialAccountName'
export { RenameAccountFlowHeadless } from './accounts/RenameAccountFlowHeadless'
export {
  resolveFinancialAccountLabel,
  useFinancialAccountLabel,
} from './accounts/resolveFinancialAccountLabel'
export { default as useRetrieveFinancialAccountDisplayNameQuery } from './accounts/useRetrieveFinancialAccountDisplayNameQuery'

// Creating and closing accounts, adding and removing currencies
export { AddCurrencyAvailabilityHeadless } from './accounts/lifecycle/AddCurrencyAvailabilityHeadless'
export {
  AddCurrencyListHeadless,
  AddCurrencySummaryHeadless,
  useAddCurrencyToFinancialAccountState,
} from './accounts/lifecycle/addCurrencySteps'
export { AddCurrencyToFinancialAccountHeadless } from './accounts/lifecycle/AddCurrencyToFinancialAccountHeadless'
export { DeleteFinancialAccountCurrencyFlowHeadless } from './accounts/lifecycle/DeleteFinancialAccountCurrencyFlowHeadless'

// Sources and destinations of a transfer
export type { TransferEndpoint } from './transferSources/TransferEndpoint'
export { useV1BalanceTransferSources } from './transfer/sources/useV1BalanceTransferSources'
export { useV2TransferSources } from './transfer/sources/useV2TransferSources'

// Transfers between the business's own accounts
export { useFlowProviders } from './transfer/flows/selectFlows'
export {
  useV1V2BalanceTransferProvider,
  useV2FinancialAccountTransferProvider,
  useV2OutboundTransferProvider,
  useV2V1BalanceTransferProvider,
} from './transfer/flows/transferProviders'
export { useV1PayoutProvider } from './transfer/flows/useV1PayoutProvider'
export { CurrencyConversionInputHeadless } from './transfer/input/CurrencyConversionInputHeadless'
export { TransferAmountFieldHeadless } from './transfer/input/TransferAmountFieldHeadless'
export { TransferDualSourceSelectorHeadless } from './transfer/input/TransferDualSourceSelectorHeadless'
export { TransferInputHeadless } from './transfer/input/TransferInputHeadless'
export { getValidSources } from './transfer/input/transferPairs'
export { useInternalNote } from './transfer/input/useInternalNote'
export { V2V1BalanceTransferInputHeadless } from './transfer/input/V2V1BalanceTransferInputHeadless'
export { useAmountFieldValidation } from './transfer/validation/useAmountFieldValidation'
export { useFormValidation } from './transfer/validation/useFormValidation'
export { useInternalNoteFieldValidation } from './transfer/validation/useInternalNoteFieldValidation'
export { TransferConfirmationHeadless } from './transfer/submit/TransferConfirmationHeadless'
export { TransferReviewHeadless } from './transfer/submit/TransferReviewHeadless'
export { TransferFlowProvider } from './transfer/state/TransferFlowContext'
export {
  useActiveFlow,
  useCanShowTransferStep,
  useTransferFlowContext,
} from './transfer/state/useTransferFlowContext'

// Currency conversion
export {
  isCurrencyConversionAvailabilityActionable,
  useCurrencyConversionAvailability,
} from './currencyConversion/availability/useCurrencyConversionAvailability'
export { useRetrieveAvailableBalancesForCurrencyConversion } from './currencyConversion/availability/useRetrieveAvailableBalancesForCurrencyConversion'
export {
  useV1CurrencyConversionProvider,
  useV2CurrencyConversionProvider,
} from './currencyConversion/flow/conversionProviders'
export { CurrencyConversionReviewHeadless } from './currencyConversion/flow/CurrencyConversionReviewHeadless'
export { calculateTotalAmount } from './currencyConversion/price/conversionAmounts'
export { getCurrencyFieldFractionDigitOffset } from './currencyConversion/price/fractionDigits'

// Activity
export { ActivityTypesHeadless, type ActivityTypesResult } from './activityTypes/ActivityTypesHeadless'
export { narrowToReadActivity } from './activityTypes/narrowToReadActivity'
export { useActivityTypesHeadlessCompositionFragmentConfig } from './activityTypes/useActivityTypesHeadlessCompositionFragmentConfig'

// Transactions
export type { TransactionListRow } from './transactions/reports/listViewReport'
export { getEffectiveTransactionCategoryLabel } from './transactions/transactionCategories'
export type { KeyedTransactionRow } from './transactions/transactionRows'
export {
  VLFATransactionsListHeadless,
  type VLFATransactionsListResult,
} from './transactions/VLFATransactionsListHeadless'

// Money flows
export { ZorvakProfileLabelHeadless } from './businessNetwork/ZorvakProfileLabelHeadless'
export {
  type CardoraSide,
  type FlowAccount,
  type FlowListRow,
  type FlowStatus,
  FlowStatusEnum,
  type MappedFlow,
  type NetworkProfileSide,
  signFlowAmount,
} from './flows/FlowListRow'
export { FlowsListHeadless, type FlowsListResult } from './flows/FlowsListHeadless'
export { searchFlowsQuery } from './flows/useSearchFlowsQuery'

// Cards
export {
  type CardDisputeRecord,
  CardDisputesHeadless,
  type CardDisputesResult,
} from './cards/activity/CardDisputesHeadless'
export { cardDisputesQuery } from './cards/activity/useCardDisputesQuery'
export type { CardTransactionField, CardTransactionInfo } from './cards/activity/cardTransactionFields'
export { CardTransactionItemHeadless } from './cards/activity/CardTransactionItemHeadless'
export { getCardFlowsVariables } from './cards/activity/getCardFlowsVariables'
export { blankCardForm } from './cards/createCard/cardFormRecords'
export {
  validateCardholderId,
  validateFinancialAccountId,
  validateNickname,
} from './cards/createCard/cardValidation'
export { createCardFlowAnalyticsEvents } from './cards/createCard/createCardFlowEvents'
export { CreateCardFlowProvider, useCreateCardFlowContext } from './cards/createCard/CreateCardFlowContext'
export { CreateCardHeadless, type CreateCardResult } from './cards/createCard/CreateCardHeadless'
export { getSubmitErrorMessage } from './cards/createCard/getSubmitErrorMessage'
export { CardDetailsHeadless, type CardDetailsHeadlessResult } from './cards/details/CardDetailsHeadless'
export {
  type CardSensitiveDetails,
  CardSensitiveDetailsHeadless,
  type CardSensitiveDetailsResult,
} from './cards/details/CardSensitiveDetailsHeadless'
export {
  CardSpendUtilizationHeadless,
  type SpendUtilizationResult,
} from './cards/details/CardSpendUtilizationHeadless'
export { CardholderSelfCardDetailsHeadless } from './cards/own/CardholderSelfCardDetailsHeadless'
export { CardholderSelfCardsSummaryHeadless } from './cards/own/CardholderSelfCardsSummaryHeadless'
export type { CardDetailsFragment as CardDetailsRecord } from './cards/record/cardFragments.generated'
export { categoriesMessages } from './cards/spendControls/categoriesMessages'
export {
  getCategoryControlsFromSelection,
  getInitialCategoryRule,
  getSelectedCategories,
} from './cards/spendControls/categorySelection'
export { formatCategory } from './cards/spendControls/formatCategory'
export type { EditResult as SpendControlsEditResult } from './cards/spendControls/spendControls'
export {
  type SaveResult as SpendControlsSaveResult,
  type SpendControlsEdit,
  SpendControlsEditHeadless,
} from './cards/spendControls/SpendControlsEditHeadless'
export { spendingLimitOptions, utilizationFieldByInterval } from './cards/spendControls/spendingLimitOptions'
export type { CardsSummary, CardsSummaryResult, ListedCard } from './cards/summary/cardsSummary'
export { CardsSummaryHeadless } from './cards/summary/CardsSummaryHeadless'
export {
  CardTimelineEventsHeadless,
  type CardTimelineResult,
} from './cards/timeline/CardTimelineEventsHeadless'
export type { CardTimelineEvent } from './cards/timeline/useCardTimelineEvents'

// What a merchant's country offers
export { buildFinancialAddressItems, type FinancialAddressItem } from './holdra/buildFinancialAddressItems'
export { FinancialAddressField, FinancialAddressTooltip } from './holdra/financialAddressEnums'
export { getFinancialAddressConfig } from './holdra/financialAddressConfig'
export {
  STABLECOIN_US_BANK_ACCOUNT_BIC,
  useDisplayStablecoinUsBankAccountBic,
} from './holdra/financialAddressConfig'

// Addresses at which an account receives money
export { currencyToFinancialAddressType } from './financialAddress/currencyToFinancialAddressType'
export { FinancialAddressDetailsHeadless } from './financialAddress/FinancialAddressDetailsHeadless'
export type { NormalizedFinancialAddress } from './financialAddress/NormalizedFinancialAddress'

// Payouts
export {
  PayoutDetailAccountDetailsHeadless,
  type PayoutAccountDetailsResult,
} from './payouts/detail/PayoutDetailAccountDetailsHeadless'
export {
  PayoutDetailBalanceTransactionsHeadless,
  type PayoutBalanceTransactionDisplay,
  type PayoutBalanceTransactionsResult,
} from './payouts/detail/PayoutDetailBalanceTransactionsHeadless'
export {
  PayoutDetailDetailsHeadless,
  type PayoutDetailsResult,
  type TraceIdInfo,
} from './payouts/detail/PayoutDetailDetailsHeadless'
export {
  PayoutDetailMetadataHeadless,
  type PayoutMetadataResult,
} from './payouts/detail/PayoutDetailMetadataHeadless'
export {
  PayoutDetailSummaryHeadless,
  type PayoutSummaryResult,
} from './payouts/detail/PayoutDetailSummaryHeadless'
export {
  PayoutDetailTimelineHeadless,
  type PayoutTimelineResult,
} from './payouts/detail/PayoutDetailTimelineHeadless'
export { PAYOUT_TIMELINE_EVENT_INITIATED } from './payouts/detail/payoutTimeline'
export {
  type FuturePayoutDisplay,
  FuturePayoutsListHeadless,
  type FuturePayoutsListResult,
} from './payouts/list/FuturePayoutsListHeadless'
export type { PayoutDisplay } from './payouts/list/PayoutDisplay'
export { PayoutsListHeadless, type PayoutsListResult } from './payouts/list/PayoutsListHeadless'

// Recipients
export { useRecipientToken } from './recipients/access/recipientToken'
export type { RecipientKycStatus } from './recipients/access/useGetRecipientKycStatus'
export { useGetMaybeTranslatedUserError } from './recipients/errors/translatedErrors'
export type { OutboundDestination } from './recipients/OutboundDestination'
export type { RecipientSummary } from './recipients/RecipientSummary'

// Sending money
export {
  CreateRecipientHeadless,
  type CreateRecipientResult,
  type NewRecipient,
} from './sendMoney/createRecipient/CreateRecipientHeadless'
export { GENERIC_NETWORK_LABEL_KEY } from './sendMoney/fees/feeLineItems'
export { feeMessages, feeUiMessages, taxMessages } from './sendMoney/fees/feeMessages'
export {
  REVIEW_PAYOUT_ROW_PAYOUT_AMOUNT,
  REVIEW_PAYOUT_ROW_TAX_ON_FEE,
  REVIEW_PAYOUT_ROW_TAX_ON_FEES,
  REVIEW_PAYOUT_ROW_THEYLL_RECEIVE,
  REVIEW_PAYOUT_ROW_YOULL_PAY,
  type ReviewPayoutFeeRow,
} from './sendMoney/fees/reviewPayoutFeeRows'
export type { ReviewPayoutFees } from './sendMoney/fees/useCalculateFeeRows'
export {
  SendMoneyFlowProvider,
  type SendMoneyFlowStep,
  useCanShowSendMoneyStep,
  useSendMoneyFlowContext,
} from './sendMoney/flow/SendMoneyFlowContext'
export type { PayoutDetails } from './sendMoney/flow/PayoutDetails'
export { KycCollectionHeadless, type KycCollectionResult } from './sendMoney/kyc/KycCollectionHeadless'
export type { RecipientNetwork } from './sendMoney/networks/RecipientNetwork'
export type { RecipientNetworksInternationalSend } from './sendMoney/networks/useDerivedRecipientNetworks'
export { CancelPayoutHeadless, type CancelPayoutResult } from './sendMoney/outcome/CancelPayoutHeadless'
export { type PayoutResult, PayoutResultHeadless } from './sendMoney/outcome/PayoutResultHeadless'
export { Purpose } from './sendMoney/review/payoutRequest'
export {
  type ReadyPayoutReview,
  ReviewPayoutHeadless,
  type ReviewPayoutState,
} from './sendMoney/review/ReviewPayoutHeadless'
export type { RateUpdate } from './sendMoney/review/useSubmitPayout'
export { CURRENCY_ALLOWLIST } from './sendMoney/payoutDetails/defaultPayoutSource'
export type { FetchRates, InternationalSendConfig } from './sendMoney/payoutDetails/InternationalSendConfig'
export {
  PayoutDetailsHeadless,
  type PayoutDetailsState,
} from './sendMoney/payoutDetails/PayoutDetailsHeadless'
export { isNoPayoutMethodsError } from './sendMoney/payoutDetails/usePayoutDetailsForm'
export type { PayoutFxState } from './sendMoney/payoutDetails/usePayoutFx'
export type { MerchantConfigFlags } from './sendMoney/rules/merchantConfigFlags'
export {
  comparePayoutMethodOrder,
  getPayoutMethodPresentation,
  PayoutMethodIcon,
} from './sendMoney/rules/payoutMethodPresentation'
export { payoutMethodSupportsCurrency, SEND_MONEY_RAILS } from './sendMoney/rules/payoutRoutes'
export { SUPPORTED_COUNTRIES } from './sendMoney/rules/recipientCountries'
export {
  SelectRecipientHeadless,
  type SelectRecipientResult,
} from './sendMoney/selectRecipient/SelectRecipientHeadless'
export { useRefetchSelectRecipientQueries } from './sendMoney/selectRecipient/SelectRecipientQueries'
export { getWireArrivalBusinessDays } from './sendMoney/rules/wireArrival'
export { isValidRecipientEmail, useRecipientValidation } from './validation/recipientValidation'
