/** The public API for screens. Code inside the shared logic imports the modules directly. */

// Balances
export { AccountSummarySectionHeadless } from './balances/AccountSummarySectionHeadless'
export { useRefetchAccountSummarySectionQueries } from './balances/AccountSummarySectionQueries'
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
export { formatBucketAmount } from './balances/formatBucketAmount'
export { getFinancialAccountDisplayBalances } from './balances/getFinancialAccountDisplayBalances'
export { IncomingPaymentsHeadless } from './balances/IncomingPaymentsHeadless'
export type { MoneyAmount } from './balances/MoneyAmount'
export { TotalBalanceHeadless } from './balances/TotalBalanceHeadless'
export { useRefetchTotalBalanceQueries } from './balances/TotalBalanceQueries'
export { useBalancesPageTitle } from './balances/useBalancesPageTitle'
export { useCurrencyBucketing } from './balances/useCurrencyBucketing'
export { default as useMoneyManagementAccountsSummaryQuery } from './balances/useMoneyManagementAccountsSummaryQuery'

// Accounts
export { BalanceBreakdownTooltipHeadless } from './accounts/BalanceBreakdownTooltipHeadless'
export { FinancialAccountBalanceLabelHeadless } from './accounts/FinancialAccountBalanceLabelHeadless'
export { FinancialAccountDetailsHeadless } from './accounts/FinancialAccountDetailsHeadless'
export { useRefetchFinancialAccountDetailsQueries } from './accounts/FinancialAccountDetailsQueries'
export {
  FINANCIAL_ACCOUNT_NAME_MAX_LENGTH,
  FINANCIAL_ACCOUNT_NAME_MIN_LENGTH,
  hasValidDdaFinancialAccountNameCharacters,
} from './accounts/financialAccountName'
export { RenameAccountFlowHeadless } from './accounts/RenameAccountFlowHeadless'
export { resolveFinancialAccountLabel } from './accounts/resolveFinancialAccountLabel'
export { useFinancialAccountLabel } from './accounts/resolveFinancialAccountLabel'
export { default as useRetrieveFinancialAccountDisplayNameQuery } from './accounts/useRetrieveFinancialAccountDisplayNameQuery'

// Creating and closing accounts, adding and removing currencies
export { AddCurrencyAvailabilityHeadless } from './accounts/lifecycle/AddCurrencyAvailabilityHeadless'
export { AddCurrencyFlowHeadless } from './accounts/lifecycle/AddCurrencyFlowHeadless'
export {
  AddCurrencyListHeadless,
  AddCurrencySummaryHeadless,
  useAddCurrencyToFinancialAccountState,
} from './accounts/lifecycle/addCurrencySteps'
export { AddCurrencyToFinancialAccountHeadless } from './accounts/lifecycle/AddCurrencyToFinancialAccountHeadless'
export { CreateFinancialAccountFlowHeadless } from './accounts/lifecycle/CreateFinancialAccountFlowHeadless'
export { DeleteFinancialAccountCurrencyFlowHeadless } from './accounts/lifecycle/DeleteFinancialAccountCurrencyFlowHeadless'
export { PreviouslyAddedCurrenciesHeadless } from './accounts/lifecycle/PreviouslyAddedCurrenciesHeadless'

// Sources and destinations of a transfer
export { buildFinancialAccounts, buildPayoutMethods } from './transferSources/buildTransferSources'
export {
  COUNTRY_CURRENCY_MAP,
  getBankAccountCurrency,
  getLocalCurrencyForCountry,
  isV2PayoutMethodCurrencyCountryMatch,
} from './transferSources/localCurrencies'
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
export { isMemoTooLong, MEMO_MAX_LENGTH, memoValidationMessages } from './transfer/validation/memoValidation'
export { useAmountFieldValidation } from './transfer/validation/useAmountFieldValidation'
export { useFormValidation } from './transfer/validation/useFormValidation'
export { useInternalNoteFieldValidation } from './transfer/validation/useInternalNoteFieldValidation'
export { CancelOutboundTransferHeadless } from './transfer/submit/CancelOutboundTransferHeadless'
export { TransferConfirmationHeadless } from './transfer/submit/TransferConfirmationHeadless'
export { getFinancialAccountTransferDescription } from './transfer/submit/transferRequest'
export { TransferReviewHeadless } from './transfer/submit/TransferReviewHeadless'
export { useErrorBoundary } from './transfer/submit/useErrorBoundary'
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
export {
  classifyCurrencyConversionError,
  isCurrencyConversionErrorRetryable,
} from './currencyConversion/flow/currencyConversionErrors'
export { CurrencyConversionReviewHeadless } from './currencyConversion/flow/CurrencyConversionReviewHeadless'
export { calculateTotalAmount } from './currencyConversion/price/conversionAmounts'
export { getCurrencyFieldFractionDigitOffset } from './currencyConversion/price/fractionDigits'

// Conversion rules
export { ConfigureRuleHeadless } from './currencyConversion/rules/ConfigureRuleHeadless'
export {
  MINIMUM_BALANCE_MAX,
  MINIMUM_BALANCE_MIN,
  TARGET_AMOUNT_MAX,
  toConversionRule,
} from './currencyConversion/rules/ConversionRule'
export {
  ConversionRuleFlowProvider,
  useConversionRuleFlowContext,
} from './currencyConversion/rules/ConversionRuleFlowContext'
export { ConversionRulesListHeadless } from './currencyConversion/rules/ConversionRulesListHeadless'
export { ConversionRulesSidebarHeadless } from './currencyConversion/rules/ConversionRulesSidebarHeadless'
export { DeleteRuleHeadless } from './currencyConversion/rules/DeleteRuleHeadless'
export { ReviewRuleHeadless } from './currencyConversion/rules/ReviewRuleHeadless'
export {
  getAddConversionRuleAvailability,
  getDisabledConversionRuleCurrencies,
  getEligibleCurrencyPairs,
} from './currencyConversion/rules/ruleCurrencies'
export { RuleFailureHeadless } from './currencyConversion/rules/RuleFailureHeadless'
export { RuleSuccessHeadless } from './currencyConversion/rules/RuleSuccessHeadless'
export { ToggleRuleStatusHeadless } from './currencyConversion/rules/ToggleRuleStatusHeadless'
export { useAddConversionRuleAvailability } from './currencyConversion/rules/useAddConversionRuleAvailability'
export { useAllConversionRules } from './currencyConversion/rules/useAllConversionRules'

// Adding funds to an account
export {
  AddFundsFlowContext,
  AddFundsFlowProvider,
  useAddFundsFlowContext,
} from './addFunds/AddFundsFlowContext'
export { AddFundsInboundTransferResultHeadless } from './addFunds/AddFundsInboundTransferResultHeadless'
export { AddFundsInputHeadless } from './addFunds/AddFundsInputHeadless'
export { getAvailableMethods } from './addFunds/addFundsRecords'
export { AddFundsReviewExternalFundingHeadless } from './addFunds/AddFundsReviewExternalFundingHeadless'
export { AddFundsReviewInboundTransferHeadless } from './addFunds/AddFundsReviewInboundTransferHeadless'
export { BankweavePayoutMethodChooserHeadless } from './addFunds/BankweavePayoutMethodChooserHeadless'

// Vaults in which stablecoins earn a yield, and the export of their wallets
export { InvestmentOnboardingDialogHeadless } from './cryptoInvestment/dialogs/InvestmentOnboardingDialogHeadless'
export { InvestmentWithdrawalDialogHeadless } from './cryptoInvestment/dialogs/InvestmentWithdrawalDialogHeadless'
export { InvestmentAccountDetailsHeadless } from './cryptoInvestment/InvestmentAccountDetailsHeadless'
export { InvestmentActivityTableHeadless } from './cryptoInvestment/InvestmentActivityTableHeadless'
export { InvestmentOnboardingCtaCardHeadless } from './cryptoInvestment/InvestmentOnboardingCtaCardHeadless'
export { InvestmentPerformanceTableHeadless } from './cryptoInvestment/InvestmentPerformanceTableHeadless'
export { useCryptoInvestmentEarnGate } from './cryptoInvestment/useCryptoInvestmentEarnGate'
export { CompleteWalletExportDialogHeadless } from './walletExport/CompleteWalletExportDialogHeadless'
export { InitiateWalletExportDialogHeadless } from './walletExport/InitiateWalletExportDialogHeadless'
export type { Hpke } from './walletExport/useCompleteWalletExport'

// Activity
export { ActivityTypesHeadless, type ActivityTypesResult } from './activityTypes/ActivityTypesHeadless'
export { useRefetchActivityTabsQueries } from './activityTypes/ActivityTabsQueries'
export { narrowToReadActivity } from './activityTypes/narrowToReadActivity'
export { useActivityTypesHeadlessCompositionFragmentConfig } from './activityTypes/useActivityTypesHeadlessCompositionFragmentConfig'

// Transactions
export { v1ReportingExecuteDataStoryQuery } from './reporting/queries/useV1ReportingExecuteDataStoryQuery'
export { TransactionDetailsOverlayHeadless } from './transactions/overlay/TransactionDetailsOverlayHeadless'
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
  getValueOrFunction,
  type MappedFlow,
  type NetworkProfileSide,
  signFlowAmount,
  V2FlowSearchFlowSearchFlowTypeEnum,
} from './flows/FlowListRow'
export { FlowsListHeadless, type FlowsListResult } from './flows/FlowsListHeadless'
export { FlowsListQueries, useRefetchFlowsListQueries } from './flows/FlowsListQueries'
export { getBankTransferCreditBankAccountDetails } from './flows/mappers/receivedCreditFlows'
export { simplifiedTypeMessages } from './flows/simplifiedTypeMessages'
export { useFlowTypes } from './flows/useFlowTypes'
export {
  default as useListFinancialAccountsQueryForSearchFlows,
  listFinancialAccountsQuery as listFinancialAccountsQueryForSearchFlows,
  SEARCH_FLOWS_FINANCIAL_ACCOUNT_TYPES,
} from './flows/useListFinancialAccountsQuery'
export { searchFlowsLazyQuery } from './flows/useSearchFlowsLazyQuery'
export { searchFlowsQuery } from './flows/useSearchFlowsQuery'

// Cards
export {
  type CardDisputeRecord,
  CardDisputesHeadless,
  type CardDisputesResult,
} from './cards/activity/CardDisputesHeadless'
export { cardDisputesQuery } from './cards/activity/useCardDisputesQuery'
export { CardRewardsSummaryHeadless } from './cards/activity/CardRewardsSummaryHeadless'
export type { CardTransactionField, CardTransactionInfo } from './cards/activity/cardTransactionFields'
export { CardTransactionItemHeadless } from './cards/activity/CardTransactionItemHeadless'
export { getCardFlowsVariables } from './cards/activity/getCardFlowsVariables'
export {
  type CardCashbackConfig,
  disclaimerMessages as cardCashbackDisclaimerMessages,
  resolveCardCashbackConfig,
  resolveCommonCashbackRate,
  useCardCashbackConfig,
} from './cards/cashback/cardCashback'
export {
  type CardChecklistContent,
  CardChecklistHeadless,
  useCardChecklistContent,
} from './cards/checklist/CardChecklistHeadless'
export {
  type CardChecklistStep,
  getActivateStep,
  getAddFundsStep,
  getAddToWalletStep,
  getSetLimitsStep,
} from './cards/checklist/checklistSteps'
export {
  shouldShowCardChecklist,
  useShouldShowCardChecklist,
} from './cards/checklist/shouldShowCardChecklist'
export { default as useChecklistAuthorizationsQuery } from './cards/checklist/useChecklistAuthorizationsQuery'
export { default as useChecklistCardQuery } from './cards/checklist/useChecklistCardQuery'
export { default as useChecklistDisputesQuery } from './cards/checklist/useChecklistDisputesQuery'
export { default as useChecklistFinancialAccountQuery } from './cards/checklist/useChecklistFinancialAccountQuery'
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
export { draftFromFormValues, formValuesFromDraft } from './cards/cardholder/cardholderDraft'
export { ESIGN_POLICY_HREF, getTermsConfig, type TermsDisclosure } from './cards/cardholder/cardholderTerms'
export {
  type CardholderValidationOptions,
  isPhoneRequiredForCountry,
  validateBillingAddress,
  validateCardholder,
  validateCardholderDateOfBirth,
  validateCardholderEmail,
  validateCardholderFirstName,
  validateCardholderLastName,
  validateCardholderName,
  validateCardholderPhone,
  validateAcceptedTerms as validateCardholderTerms,
} from './cards/cardholder/cardholderValidation'
export {
  type CardholderDraftResult,
  CreateCardholderDraftHeadless,
} from './cards/cardholder/CreateCardholderDraftHeadless'
export {
  CreateCardholderHeadless,
  type CreateCardholderResult,
  type DateFieldOrder,
} from './cards/cardholder/CreateCardholderHeadless'
export {
  UpdateCardholderHeadless,
  type UpdateCardholderResult,
} from './cards/cardholder/UpdateCardholderHeadless'
export type { CreateCardholderAndCardResult } from './cards/createWithCardholder/CreateCardholderAndCardController'
export { CreateCardholderAndCardHeadless } from './cards/createWithCardholder/CreateCardholderAndCardHeadless'
export {
  CreateCardFromDraftHeadless,
  type CreateCardFromDraftResult,
} from './cards/createWithCardholder/CreateCardFromDraftHeadless'
export { type CardResult, CardResultHeadless } from './cards/result/CardResultHeadless'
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
export type { PushProvisioningEligibility, PushProvisioningNetwork } from './cards/details/walletEligibility'
export { CardholderSelfCardDetailsHeadless } from './cards/own/CardholderSelfCardDetailsHeadless'
export { CardholderSelfCardsSummaryHeadless } from './cards/own/CardholderSelfCardsSummaryHeadless'
export {
  CardProgramLimitsHeadless,
  type ProgramLimitsResult,
} from './cards/programLimits/CardProgramLimitsHeadless'
export type { CardDetailsFragment as CardDetailsRecord } from './cards/record/cardFragments.generated'
export {
  type CreateCardReviewDetails,
  CreateCardReviewDetailsHeadless,
  type ReviewSection,
} from './cards/review/CreateCardReviewDetailsHeadless'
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
export { cardsSummaryQuery } from './cards/summary/useCardsSummaryQuery'
export {
  CardTimelineEventsHeadless,
  type CardTimelineResult,
} from './cards/timeline/CardTimelineEventsHeadless'
export { cardTimelineMessages } from './cards/timeline/cardTimelineMessages'
export type { CardTimelineEvent } from './cards/timeline/useCardTimelineEvents'

// What a merchant's country offers
export {
  AU_BANK_ACCOUNT_CONFIG,
  CA_BANK_ACCOUNT_CONFIG,
  FINANCIAL_ADDRESS_CONFIGS_BY_CREDENTIAL_TYPE,
  FINANCIAL_ADDRESS_CONFIGS_BY_CURRENCY,
  GB_BANK_ACCOUNT_CONFIG,
  MX_BANK_ACCOUNT_CONFIG,
  SEPA_BANK_ACCOUNT_CONFIG,
  US_BANK_ACCOUNT_CONFIG,
} from './holdra/bankAccountConfigs'
export { buildFinancialAddressItems, type FinancialAddressItem } from './holdra/buildFinancialAddressItems'
export { INELIGIBLE_FOR_CRYPTO } from './holdra/CryptoEligibility'
export {
  FINANCIAL_ACCOUNT_DIGITAL_DOLLAR_CURRENCIES,
  FINANCIAL_ACCOUNT_UK_CURRENCIES,
  FINANCIAL_ACCOUNT_US_CURRENCIES,
  FINANCIAL_ACCOUNT_US_CURRENCIES_WITH_CRYPTO,
} from './holdra/financialAccountCurrencies'
export { FINANCIAL_ADDRESS_SENSITIVE_FIELDS_CURRENCY_MAP } from './holdra/financialAddressConfig'
export {
  FinancialAddressCredentialType,
  FinancialAddressDescription,
  FinancialAddressField,
  FinancialAddressFormat,
  FinancialAddressTooltip,
} from './holdra/financialAddressEnums'
export { formatIban } from '@/intl/displayFormatters'
export { formatResidentialAddressAsString } from './holdra/formatFinancialAddress'
export { getFinancialAddressConfig } from './holdra/financialAddressConfig'
export { getFinancialAddressIdentifier } from './holdra/getFinancialAddressIdentifier'
export { isHoldraCountry } from './holdra/HOLDRA_COUNTRY_CONFIGS'
export {
  HOLDRA_CURRENCY_CONFIGS,
  isSupportedCurrency,
  SUPPORTED_CURRENCIES,
} from './holdra/HOLDRA_CURRENCY_CONFIGS'
export type { HoldraMerchantConfig } from './holdra/HoldraMerchantConfig'
export { isCrossBorderPayoutEnabled, isTillbookFeatureEnabled } from './holdra/moneyMovementFeatures'
export { resolveFinancialAddressTooltip } from './holdra/resolveFinancialAddressTooltip'
export { selectStablecoinForDirectFa } from './holdra/selectStablecoinForDirectFa'
export {
  STABLECOIN_US_BANK_ACCOUNT_BIC,
  useDisplayStablecoinUsBankAccountBic,
} from './holdra/financialAddressConfig'
export { getFinancialAddressFundingCurrencies, getStorageCurrencies } from './holdra/storageCurrencies'
export { useIsAUAlphaEnabled, useIsCAAlphaEnabled } from './holdra/useAlphaFlags'
export { useFinancialAccountDdaExperience } from './holdra/useFinancialAccountDdaExperience'
export { useFinancialAccountSupportedCurrencies } from './holdra/useFinancialAccountSupportedCurrencies'
export { useGetHoldraMerchantConfig, useHoldraMerchantConfig } from './holdra/useHoldraMerchantConfig'
export { useV2TopupSupportedCurrencies } from './holdra/useV2TopupSupportedCurrencies'
export { capStablecoinToSingleHolding } from './stablecoins/stablecoins'

// Addresses at which an account receives money
export {
  currencyToFinancialAddressCredentialType,
  currencyToFinancialAddressType,
} from './financialAddress/currencyToFinancialAddressType'
export { FinancialAddressCreditSimulatorHeadless } from './financialAddress/FinancialAddressCreditSimulatorHeadless'
export { FinancialAddressDetailsHeadless } from './financialAddress/FinancialAddressDetailsHeadless'
export type { NormalizedFinancialAddress } from './financialAddress/NormalizedFinancialAddress'
export {
  normalizeV1FinancialAddress,
  normalizeV2FinancialAddress,
} from './financialAddress/normalizeFinancialAddress'
export { useListFinancialAddresses } from './financialAddress/useListFinancialAddresses'
export { listFinancialAddressesQuery } from './financialAddress/useListFinancialAddressesQuery'
export {
  default as useListFinancialAddressesV2Query,
  listFinancialAddressesV2Query,
} from './financialAddress/useListFinancialAddressesV2Query'
export { useRequestFinancialAddress } from './financialAddress/useRequestFinancialAddress'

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
export {
  PAYOUT_TIMELINE_EVENT_BALANCE_TRANSFER_INITIATED,
  PAYOUT_TIMELINE_EVENT_BALANCE_TRANSFER_RECEIVED,
  PAYOUT_TIMELINE_EVENT_FINAL,
  PAYOUT_TIMELINE_EVENT_INITIATED,
  PAYOUT_TIMELINE_EVENT_IN_TRANSIT,
  PAYOUT_TIMELINE_EVENT_PAYOUT_CANCELED,
  PAYOUT_TIMELINE_EVENT_PAYOUT_FUTURE,
  PAYOUT_TIMELINE_EVENT_PAYOUT_SUCCESS,
  PAYOUT_TIMELINE_EVENT_WITHDRAWAL_SUCCESS,
} from './payouts/detail/payoutTimeline'
export {
  type FuturePayoutDisplay,
  FuturePayoutsListHeadless,
  type FuturePayoutsListResult,
  MISSING_CURRENCY_ERROR,
  MISSING_FUTURE_PAYOUTS_DATA_ERROR,
} from './payouts/list/FuturePayoutsListHeadless'
export type { PayoutDisplay } from './payouts/list/PayoutDisplay'
export { PayoutsListHeadless, type PayoutsListResult } from './payouts/list/PayoutsListHeadless'
export {
  FuturePayoutsListQueries,
  PayoutsListQueries,
  useRefetchFuturePayoutsListQueries,
  useRefetchPayoutsListQueries,
} from './payouts/list/PayoutsListQueries'

// Payout options and settings
export { getPayoutDisabledReasonMessage } from './payouts/options/getPayoutDisabledReasonMessage'
export { getPayoutOptionFromMethod, getPayoutOptionsState } from './payouts/options/payoutOptions'
export {
  useListPayoutMethodsQueryPrefetch,
  useMoneyManagementRetrieveActionsQueryPrefetch,
  usePayoutSettingsQueryPrefetch,
} from './payouts/options/payoutPrefetchHooks'
export { default as useMoneyManagementRetrieveActionsQuery } from './payouts/options/useMoneyManagementRetrieveActionsQuery'
export { default as useMoneyManagementRetrievePayoutInfoQuery } from './payouts/options/useMoneyManagementRetrievePayoutInfoQuery'
export { usePayoutInfo } from './payouts/options/usePayoutInfo'
export { AutoTransfersHeadless } from './payouts/settings/AutoTransfersHeadless'
export { ConfirmChangePayoutSettingsHeadless } from './payouts/settings/ConfirmChangePayoutSettingsHeadless'

// Recipients
export { useRecipientToken } from './recipients/access/recipientToken'
export {
  type RecipientKycStatus,
  useGetRecipientKycStatus,
} from './recipients/access/useGetRecipientKycStatus'
export { EditRecipientKycHeadless } from './recipients/access/EditRecipientKycHeadless'
export {
  CloseRecipientHeadless,
  type CloseRecipientResult,
} from './recipients/closing/CloseRecipientHeadless'
export type { PayoutMethodBankAccount, RecipientDetail } from './recipients/details/recipientDetail'
export {
  RecipientDetailsHeadless,
  type RecipientDetailsResult,
} from './recipients/details/RecipientDetailsHeadless'
export { useRefetchRecipientDetailsQueries } from './recipients/details/RecipientDetailsQueries'
export {
  useGetMaybeTranslatedRequirementErrors,
  useGetMaybeTranslatedUserError,
} from './recipients/errors/translatedErrors'
export {
  type RecipientListItem,
  RecipientsListHeadless,
  type RecipientsListResult,
} from './recipients/list/RecipientsListHeadless'
export { useRefetchRecipientsListQueries } from './recipients/list/RecipientsListQueries'
export type { OutboundDestination } from './recipients/OutboundDestination'
export {
  PayoutMethodItemHeadless,
  type PayoutMethodItemResult,
} from './recipients/payoutMethods/PayoutMethodItemHeadless'
export {
  RemovePayoutMethodHeadless,
  type RemovePayoutMethodResult,
} from './recipients/payoutMethods/RemovePayoutMethodHeadless'
export { useListUsBankAccounts } from './recipients/payoutMethods/useListUsBankAccounts'
export {
  getNetworkFromRecipientFeatures,
  getRecipientFromAccount,
  getRecipientFromAccountOrId,
} from './recipients/recipientFromAccount'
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
export {
  deriveRecipientNetworkStatuses,
  destinationKindSupportsNetwork,
  type RecipientFeatureStatuses,
} from './sendMoney/networks/deriveRecipientNetworkStatuses'
export { networkToRecipientFeature } from './sendMoney/networks/networkFeatures'
export {
  isBankTransferNetwork,
  PAYOUT_DETAILS_FORM_NETWORKS,
  type PayoutDetailsFormNetwork,
  toPayoutDetailsFormNetwork,
} from './sendMoney/networks/payoutDetailsFormNetworks'
export { KycCollectionHeadless, type KycCollectionResult } from './sendMoney/kyc/KycCollectionHeadless'
export { isNetwork, NETWORKS, type RecipientNetwork } from './sendMoney/networks/RecipientNetwork'
export {
  type RecipientNetworksInternationalSend,
  useDerivedRecipientNetworks,
} from './sendMoney/networks/useDerivedRecipientNetworks'
export { usePayoutMethodNetworkLookup } from './sendMoney/networks/usePayoutMethodNetworkLookup'
export { usePayoutNetworkEligibility } from './sendMoney/networks/usePayoutNetworkEligibility'
export { default as useRetrieveAccountQuery } from './sendMoney/networks/useRetrieveAccountQuery'
export type { OutboundMoneyResult } from './sendMoney/OutboundMoneyResult'
export { CancelPayoutHeadless, type CancelPayoutResult } from './sendMoney/outcome/CancelPayoutHeadless'
export { type PayoutResult, PayoutResultHeadless } from './sendMoney/outcome/PayoutResultHeadless'
export { Purpose } from './sendMoney/review/payoutRequest'
export {
  type ReadyPayoutReview,
  ReviewPayoutHeadless,
  type ReviewPayoutState,
} from './sendMoney/review/ReviewPayoutHeadless'
export { default as useCreateOutboundPaymentMutation } from './sendMoney/review/useCreateOutboundPaymentMutation'
export { default as useRetrieveAccountCommunicationSettingsQuery } from './sendMoney/review/useRetrieveAccountCommunicationSettingsQuery'
export type { RateUpdate } from './sendMoney/review/useSubmitPayout'
export { CURRENCY_ALLOWLIST } from './sendMoney/payoutDetails/defaultPayoutSource'
export type { FetchRates, InternationalSendConfig } from './sendMoney/payoutDetails/InternationalSendConfig'
export {
  PayoutDetailsHeadless,
  type PayoutDetailsState,
} from './sendMoney/payoutDetails/PayoutDetailsHeadless'
export { isNoPayoutMethodsError } from './sendMoney/payoutDetails/usePayoutDetailsForm'
export type { PayoutFxState } from './sendMoney/payoutDetails/usePayoutFx'
export { type MerchantConfigFlags, NO_MERCHANT_CONFIG_FLAGS } from './sendMoney/rules/merchantConfigFlags'
export {
  comparePayoutMethodOrder,
  getPayoutMethodPresentation,
  PayoutMethodIcon,
} from './sendMoney/rules/payoutMethodPresentation'
export {
  findAvailableBalance,
  hasAnyCurrencyPayoutRoute,
  hasEligiblePayoutRoute,
  payoutMethodSupportsCurrency,
  SEND_MONEY_RAILS,
} from './sendMoney/rules/payoutRoutes'
export { PUBLIC_PREVIEW_COUNTRIES, SUPPORTED_COUNTRIES } from './sendMoney/rules/recipientCountries'
export {
  SelectRecipientHeadless,
  type SelectRecipientResult,
} from './sendMoney/selectRecipient/SelectRecipientHeadless'
export { useRefetchSelectRecipientQueries } from './sendMoney/selectRecipient/SelectRecipientQueries'
export { getWireArrivalBusinessDays } from './sendMoney/rules/wireArrival'
export { isValidRecipientEmail, useRecipientValidation } from './validation/recipientValidation'

// Managed charge card, earned credits
export { AutopayHeadless } from './chargeCard/AutopayHeadless'
export { getPaymentDueDateStatus } from './chargeCard/getPaymentDueDateStatus'
export { EarnedCreditDetailsHeadless } from './earnedCredits/EarnedCreditDetailsHeadless'
