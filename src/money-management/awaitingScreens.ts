/**
 * What no screen uses yet. With the first screen that uses it, an export moves to index.ts.
 */

// ==== Nothing in the app runs these yet

// Balances
export { formatBucketAmount } from './balances/formatBucketAmount'

// Creating and closing accounts, adding and removing currencies
export { AddCurrencyFlowHeadless } from './accounts/lifecycle/AddCurrencyFlowHeadless'
export { CreateFinancialAccountFlowHeadless } from './accounts/lifecycle/CreateFinancialAccountFlowHeadless'
export { PreviouslyAddedCurrenciesHeadless } from './accounts/lifecycle/PreviouslyAddedCurrenciesHeadless'

// Transfers between the business's own accounts
export { isMemoTooLong, MEMO_MAX_LENGTH, memoValidationMessages } from './transfer/validation/memoValidation'
export { CancelOutboundTransferHeadless } from './transfer/submit/CancelOutboundTransferHeadless'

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
export { default as useRetrieveConversionRuleQuery } from './currencyConversion/rules/useRetrieveConversionRuleQuery'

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
export { FundingMethodOnboardingStepHeadless } from './addFunds/FundingMethodOnboardingStepHeadless'

// Vaults in which stablecoins earn a yield, and the export of their wallets
export { InvestmentOnboardingDialogHeadless } from './cryptoInvestment/dialogs/InvestmentOnboardingDialogHeadless'
export { InvestmentWithdrawalDialogHeadless } from './cryptoInvestment/dialogs/InvestmentWithdrawalDialogHeadless'
export { InvestmentAccountDetailsHeadless } from './cryptoInvestment/InvestmentAccountDetailsHeadless'
export { InvestmentActivityTableHeadless } from './cryptoInvestment/InvestmentActivityTableHeadless'
export { InvestmentOnboardingCtaCardHeadless } from './cryptoInvestment/InvestmentOnboardingCtaCardHeadless'
export { InvestmentPerformanceTableHeadless } from './cryptoInvestment/InvestmentPerformanceTableHeadless'
export { CompleteWalletExportDialogHeadless } from './walletExport/CompleteWalletExportDialogHeadless'
export { InitiateWalletExportDialogHeadless } from './walletExport/InitiateWalletExportDialogHeadless'
export type { Hpke } from './walletExport/useCompleteWalletExport'

// Transactions
export { TransactionDetailsOverlayHeadless } from './transactions/overlay/TransactionDetailsOverlayHeadless'
export {
  dataAvailabilityRange,
  excludeTodaysDateUTCFrom,
  useDataAvailability,
} from './reporting/useDataAvailability'
export { useDataStory } from './reporting/useDataStory'
export {
  buildSynchronousDataStoryInput,
  synchronousDataStoryComposableFragment,
  synchronousDataStoryComposableFragmentQuery,
  useGetSynchronousDataStoryComposableFragmentOptions,
  default as useSynchronousDataStoryComposableFragment,
  useSynchronousDataStoryFragmentResult,
} from './reporting/useSynchronousDataStoryComposableFragment'
export { default as useExecuteMultiEntityDataStoryQuery } from './reporting/queries/useExecuteMultiEntityDataStoryQuery'
export { default as useMultiEntityReportRunResultsQuery } from './reporting/queries/useMultiEntityReportRunResultsQuery'

// Money flows
export { searchFlowsLazyQuery } from './flows/useSearchFlowsLazyQuery'

// Cards
export { CardRewardsSummaryHeadless } from './cards/activity/CardRewardsSummaryHeadless'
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
export { draftFromFormValues, formValuesFromDraft } from './cards/cardholder/cardholderDraft'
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
export {
  CardProgramLimitsHeadless,
  type ProgramLimitsResult,
} from './cards/programLimits/CardProgramLimitsHeadless'
export {
  type CreateCardReviewDetails,
  CreateCardReviewDetailsHeadless,
  type ReviewSection,
} from './cards/review/CreateCardReviewDetailsHeadless'
export { default as useDirectCardsCreateSetupReadinessLazyQuery } from './cards/createCard/useDirectCardsCreateSetupReadinessLazyQuery'
export {
  DirectCardsOnboardingHeadless,
  type DirectCardsOnboardingResult,
} from './cards/onboarding/DirectCardsOnboardingHeadless'
export { default as useCardholderSelfCardDetailsLazyQuery } from './cards/own/useCardholderSelfCardDetailsLazyQuery'

// What a merchant's country offers
export { getFinancialAddressIdentifier } from './holdra/getFinancialAddressIdentifier'
export { selectStablecoinForDirectFa } from './holdra/selectStablecoinForDirectFa'
export { useFinancialAccountDdaExperience } from './holdra/useFinancialAccountDdaExperience'
export { getSendFlowWalletCurrencies } from './stablecoins/getSendFlowWalletCurrencies'

// Addresses at which an account receives money
export { FinancialAddressCreditSimulatorHeadless } from './financialAddress/FinancialAddressCreditSimulatorHeadless'

// Payouts
export { default as useBalanceSummaryQuery } from './payouts/create/useBalanceSummaryQuery'
export { default as usePayoutsQuery } from './payouts/create/usePayoutsQuery'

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
  type RecipientListItem,
  RecipientsListHeadless,
  type RecipientsListResult,
} from './recipients/list/RecipientsListHeadless'
export { useRefetchRecipientsListQueries } from './recipients/list/RecipientsListQueries'
export {
  PayoutMethodItemHeadless,
  type PayoutMethodItemResult,
} from './recipients/payoutMethods/PayoutMethodItemHeadless'
export {
  RemovePayoutMethodHeadless,
  type RemovePayoutMethodResult,
} from './recipients/payoutMethods/RemovePayoutMethodHeadless'
export { useListUsBankAccounts } from './recipients/payoutMethods/useListUsBankAccounts'
export { default as useUpdateV2AccountMutation } from './recipients/access/useUpdateV2AccountMutation'
export { default as useGetV2AccountLazyQuery } from './recipients/documents/useGetV2AccountLazyQuery'
export { default as useListOutboundDestinationsQuery } from './recipients/documents/useListOutboundDestinationsQuery'
export { default as useRetrieveUsBankAccountQuery } from './recipients/documents/useRetrieveUsBankAccountQuery'
export { default as useSetDefaultOutboundDestinationMutation } from './recipients/documents/useSetDefaultOutboundDestinationMutation'
export { default as useCreateV2OutboundSetupIntentMutation } from './recipients/payoutMethods/useCreateV2OutboundSetupIntentMutation'
export { default as useListV2OutboundDestinationsLazyQuery } from './recipients/payoutMethods/useListV2OutboundDestinationsLazyQuery'
export {
  getSupportedFeatures,
  hasOtherRequestedFeatures,
  parseFeatureStatus,
  RecipientStatus,
} from './recipients/rules/recipientFeatures'
export { default as useAcknowledgeConfirmationOfPayeeMutation } from './recipients/verification/useAcknowledgeConfirmationOfPayeeMutation'
export { default as useAcknowledgePaymentMethodCoPForRelatedPayoutLinksMutation } from './recipients/verification/useAcknowledgePaymentMethodCoPForRelatedPayoutLinksMutation'
export { default as useAcknowledgeRecipientVerificationMutation } from './recipients/verification/useAcknowledgeRecipientVerificationMutation'
export { default as useCreateRecipientVerificationMutation } from './recipients/verification/useCreateRecipientVerificationMutation'
export { default as useInitiateConfirmationOfPayeeMutation } from './recipients/verification/useInitiateConfirmationOfPayeeMutation'
export { default as useListRecipientVerificationsQuery } from './recipients/verification/useListRecipientVerificationsQuery'

// Sending money
export { SendMoneyFlowRouterHeadless } from './sendMoney/flow/SendMoneyFlowRouterHeadless'
export {
  PayoutDetailsFormHeadless,
  type PayoutDetailsFormResult,
} from './sendMoney/payoutDetails/PayoutDetailsFormHeadless'
export { useBidirectionalAmount } from './sendMoney/payoutDetails/useBidirectionalAmount'
export { isConfirmationOfPayeeRequired, shouldRunVerificationOfPayee } from './sendMoney/rules/payeeChecks'
export { recipientCountryToLocale } from './sendMoney/rules/recipientLocale'
export { getNetworkStickerFees, type StickerFee } from './sendMoney/rules/stickerFees'

// Managed charge card, earned credits
export { AutopayHeadless } from './chargeCard/AutopayHeadless'
export { getPaymentDueDateStatus } from './chargeCard/getPaymentDueDateStatus'
export { EarnedCreditDetailsHeadless } from './earnedCredits/EarnedCreditDetailsHeadless'
export { default as useListFinancialAccountsQuery } from './chargeCard/queries/useListFinancialAccountsQuery'
export { default as useManagedChargeCardMccPaydownMutation } from './chargeCard/queries/useManagedChargeCardMccPaydownMutation'
export { default as useMoneyManagementMerchantAttributesQuery } from './chargeCard/queries/useMoneyManagementMerchantAttributesQuery'
export { default as useZorvakBalanceDebitAgreementQuery } from './chargeCard/queries/useZorvakBalanceDebitAgreementQuery'

// ==== These run already, within logic that screens use

// Balances
export { useRefetchAccountSummarySectionQueries } from './balances/AccountSummarySectionQueries'
export { getFinancialAccountDisplayBalances } from './balances/getFinancialAccountDisplayBalances'
export { useRefetchTotalBalanceQueries } from './balances/TotalBalanceQueries'
export { useCurrencyBucketing } from './balances/useCurrencyBucketing'

// Accounts
export { FinancialAccountBalanceLabelHeadless } from './accounts/FinancialAccountBalanceLabelHeadless'
export { FINANCIAL_ACCOUNT_NAME_MIN_LENGTH } from './accounts/financialAccountName'

// Sources and destinations of a transfer
export { buildFinancialAccounts, buildPayoutMethods } from './transferSources/buildTransferSources'
export {
  COUNTRY_CURRENCY_MAP,
  getBankAccountCurrency,
  getLocalCurrencyForCountry,
  isV2PayoutMethodCurrencyCountryMatch,
} from './transferSources/localCurrencies'

// Transfers between the business's own accounts
export { getFinancialAccountTransferDescription } from './transfer/submit/transferRequest'
export { useErrorBoundary } from './transfer/submit/useErrorBoundary'

// Currency conversion
export {
  classifyCurrencyConversionError,
  isCurrencyConversionErrorRetryable,
} from './currencyConversion/flow/currencyConversionErrors'

// Vaults in which stablecoins earn a yield, and the export of their wallets
export { useCryptoInvestmentEarnGate } from './cryptoInvestment/useCryptoInvestmentEarnGate'

// Activity
export { useRefetchActivityTabsQueries } from './activityTypes/ActivityTabsQueries'

// Transactions
export { v1ReportingExecuteDataStoryQuery } from './reporting/queries/useV1ReportingExecuteDataStoryQuery'

// Money flows
export { getValueOrFunction, V2FlowSearchFlowSearchFlowTypeEnum } from './flows/FlowListRow'
export { FlowsListQueries, useRefetchFlowsListQueries } from './flows/FlowsListQueries'
export { getBankTransferCreditBankAccountDetails } from './flows/mappers/receivedCreditFlows'
export { simplifiedTypeMessages } from './flows/simplifiedTypeMessages'
export { useFlowTypes } from './flows/useFlowTypes'
export {
  default as useListFinancialAccountsQueryForSearchFlows,
  listFinancialAccountsQuery as listFinancialAccountsQueryForSearchFlows,
  SEARCH_FLOWS_FINANCIAL_ACCOUNT_TYPES,
} from './flows/useListFinancialAccountsQuery'

// Cards
export { ESIGN_POLICY_HREF, getTermsConfig, type TermsDisclosure } from './cards/cardholder/cardholderTerms'
export type { PushProvisioningEligibility, PushProvisioningNetwork } from './cards/details/walletEligibility'
export { cardsSummaryQuery } from './cards/summary/useCardsSummaryQuery'
export { cardTimelineMessages } from './cards/timeline/cardTimelineMessages'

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
  FinancialAddressFormat,
} from './holdra/financialAddressEnums'
export { formatIban } from '@/intl/displayFormatters'
export { formatResidentialAddressAsString } from './holdra/formatFinancialAddress'
export { isHoldraCountry } from './holdra/HOLDRA_COUNTRY_CONFIGS'
export {
  HOLDRA_CURRENCY_CONFIGS,
  isSupportedCurrency,
  SUPPORTED_CURRENCIES,
} from './holdra/HOLDRA_CURRENCY_CONFIGS'
export type { HoldraMerchantConfig } from './holdra/HoldraMerchantConfig'
export { isCrossBorderPayoutEnabled, isTillbookFeatureEnabled } from './holdra/moneyMovementFeatures'
export { resolveFinancialAddressTooltip } from './holdra/resolveFinancialAddressTooltip'
export { getFinancialAddressFundingCurrencies, getStorageCurrencies } from './holdra/storageCurrencies'
export { useIsAUAlphaEnabled, useIsCAAlphaEnabled } from './holdra/useAlphaFlags'
export { useFinancialAccountSupportedCurrencies } from './holdra/useFinancialAccountSupportedCurrencies'
export { useGetHoldraMerchantConfig, useHoldraMerchantConfig } from './holdra/useHoldraMerchantConfig'
export { useV2TopupSupportedCurrencies } from './holdra/useV2TopupSupportedCurrencies'
export { capStablecoinToSingleHolding } from './stablecoins/stablecoins'

// Addresses at which an account receives money
export { currencyToFinancialAddressCredentialType } from './financialAddress/currencyToFinancialAddressType'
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
  PAYOUT_TIMELINE_EVENT_BALANCE_TRANSFER_INITIATED,
  PAYOUT_TIMELINE_EVENT_BALANCE_TRANSFER_RECEIVED,
  PAYOUT_TIMELINE_EVENT_FINAL,
  PAYOUT_TIMELINE_EVENT_IN_TRANSIT,
  PAYOUT_TIMELINE_EVENT_PAYOUT_CANCELED,
  PAYOUT_TIMELINE_EVENT_PAYOUT_FUTURE,
  PAYOUT_TIMELINE_EVENT_PAYOUT_SUCCESS,
  PAYOUT_TIMELINE_EVENT_WITHDRAWAL_SUCCESS,
} from './payouts/detail/payoutTimeline'
export {
  MISSING_CURRENCY_ERROR,
  MISSING_FUTURE_PAYOUTS_DATA_ERROR,
} from './payouts/list/FuturePayoutsListHeadless'
export {
  FuturePayoutsListQueries,
  PayoutsListQueries,
  useRefetchFuturePayoutsListQueries,
  useRefetchPayoutsListQueries,
} from './payouts/list/PayoutsListQueries'

// Recipients
export { useGetRecipientKycStatus } from './recipients/access/useGetRecipientKycStatus'
export { useGetMaybeTranslatedRequirementErrors } from './recipients/errors/translatedErrors'
export {
  getNetworkFromRecipientFeatures,
  getRecipientFromAccount,
  getRecipientFromAccountOrId,
} from './recipients/recipientFromAccount'

// Sending money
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
export { isNetwork, NETWORKS } from './sendMoney/networks/RecipientNetwork'
export { useDerivedRecipientNetworks } from './sendMoney/networks/useDerivedRecipientNetworks'
export { usePayoutMethodNetworkLookup } from './sendMoney/networks/usePayoutMethodNetworkLookup'
export { usePayoutNetworkEligibility } from './sendMoney/networks/usePayoutNetworkEligibility'
export { default as useRetrieveAccountQuery } from './sendMoney/networks/useRetrieveAccountQuery'
export type { OutboundMoneyResult } from './sendMoney/OutboundMoneyResult'
export { default as useCreateOutboundPaymentMutation } from './sendMoney/review/useCreateOutboundPaymentMutation'
export { default as useRetrieveAccountCommunicationSettingsQuery } from './sendMoney/review/useRetrieveAccountCommunicationSettingsQuery'
export { NO_MERCHANT_CONFIG_FLAGS } from './sendMoney/rules/merchantConfigFlags'
export {
  findAvailableBalance,
  hasAnyCurrencyPayoutRoute,
  hasEligiblePayoutRoute,
} from './sendMoney/rules/payoutRoutes'
export { PUBLIC_PREVIEW_COUNTRIES } from './sendMoney/rules/recipientCountries'
