// Written by scripts/graphql-types.mjs. Do not edit.

export const v1AnonymousTypes = [
  "OpenapiCryptocurrencyInvestmentsResourceAmount",
  "OpenapiEmptyKelmor",
  "OpenapiGetTillbookAccount",
  "OpenapiGetTillbookMobileOtherAccounts",
  "OpenapiGetV1CryptoInvestmentInvestmentInfo",
  "OpenapiGetV1Payouts",
  "OpenapiKelmorSessionsDelete",
  "OpenapiKelmorSessionsSendPhoneCode",
  "OpenapiKelmorSessionsWebauthnChallengeIosToken",
  "OpenapiManagedChargeCardSummary",
  "OpenapiMoneyManagementResourceAggregatedAmount",
  "OpenapiMoneyManagementResourceAvailableBalance",
  "OpenapiMoneyManagementResourceAvailableInstant",
  "OpenapiMoneyManagementResourceBalanceBreakdown",
  "OpenapiMoneyManagementResourceBalanceBreakdownByBalance",
  "OpenapiMoneyManagementResourceBalanceBreakdownByDate",
  "OpenapiMoneyManagementResourceBalanceBreakdownBySource",
  "OpenapiMoneyManagementResourceBalanceCapabilities",
  "OpenapiMoneyManagementResourceBalanceSummary",
  "OpenapiMoneyManagementResourceBalanceSummaryResourceData",
  "OpenapiMoneyManagementResourceCurrencyBalanceSummary",
  "OpenapiMoneyManagementResourceFinancialAccountBalanceResourceResourceFieldsBalanceEntry",
  "OpenapiMoneyManagementResourcePaymentNetworkReserve",
  "OpenapiMoneyManagementResourcePaymentsBalanceSummary",
  "OpenapiMoneyManagementResourcePendingBalance",
  "OpenapiMoneyManagementResourcePendingBreakdown",
  "OpenapiMoneyManagementResourceReserves",
  "OpenapiMoneyManagementResourceReservesBreakdown",
  "OpenapiMoneyManagementResourceSettlementReserveStatus",
  "OpenapiPayoutPayoutMethodDetails",
  "OpenapiPayoutPayoutMethodDetailsResourceBankAccount",
  "OpenapiPayoutPayoutMethodDetailsResourceCard",
  "OpenapiPostUserDevicesApnsToken",
  "OpenapiSwitchMerchant",
];

export const v1TopLevelFields = {
  queries: ["v1MoneyManagementBalanceSummary","v1ManagedChargeCardSummary","v1CryptoInvestmentInvestmentInfo","v1Payouts","ajaxTillbookAccount","ajaxTillbookMobileOtherAccounts","ajaxCurrentUserRetrieve"],
  mutations: ["ajaxConfirmEmail","deleteAjaxSessions","ajaxUserDevicesApnsToken","ajaxSessionsSendPhoneCode","ajaxSessionsMerchant","ajaxSessionsWebauthnChallengeIosToken"],
};

export const v1Types = {
  OpenapiCryptocurrencyInvestmentsResourceInvestmentInfo: {"total_value":"OpenapiCryptocurrencyInvestmentsResourceAmount"},
  OpenapiGetV1CryptoInvestmentInvestmentInfo: {"data":"OpenapiCryptocurrencyInvestmentsResourceInvestmentInfo"},
  OpenapiGetV1Payouts: {"data":"OpenapiPayout"},
  OpenapiMoneyManagementResourceAvailableBalance: {"breakdown":"OpenapiMoneyManagementResourceBalanceBreakdown"},
  OpenapiMoneyManagementResourceBalanceBreakdown: {"by_source_type":"OpenapiMoneyManagementResourceBalanceBreakdownBySource","by_balance_type":"OpenapiMoneyManagementResourceBalanceBreakdownByBalance"},
  OpenapiMoneyManagementResourceBalanceCapabilities: {"settlement_reserve":"OpenapiMoneyManagementResourceSettlementReserveStatus"},
  OpenapiMoneyManagementResourceBalanceSummary: {"data":"OpenapiMoneyManagementResourceBalanceSummaryResourceData"},
  OpenapiMoneyManagementResourceBalanceSummaryResourceData: {"payments_balance_summary":"OpenapiMoneyManagementResourcePaymentsBalanceSummary","financial_accounts":"OpenapiMoneyManagementResourceFinancialAccountBalance"},
  OpenapiMoneyManagementResourceCurrencyBalanceSummary: {"available":"OpenapiMoneyManagementResourceAvailableBalance","available_instant":"OpenapiMoneyManagementResourceAvailableInstant","pending":"OpenapiMoneyManagementResourcePendingBalance","reserves":"OpenapiMoneyManagementResourceReserves"},
  OpenapiMoneyManagementResourceFinancialAccountBalance: {"aggregated_available":"OpenapiMoneyManagementResourceAggregatedAmount","available":"OpenapiMoneyManagementResourceFinancialAccountBalanceResourceResourceFieldsBalanceEntry","inbound_pending":"OpenapiMoneyManagementResourceFinancialAccountBalanceResourceResourceFieldsBalanceEntry","outbound_pending":"OpenapiMoneyManagementResourceFinancialAccountBalanceResourceResourceFieldsBalanceEntry"},
  OpenapiMoneyManagementResourcePaymentsBalanceSummary: {"capabilities":"OpenapiMoneyManagementResourceBalanceCapabilities","aggregated_pending_by_date":"OpenapiMoneyManagementResourceBalanceBreakdownByDate","by_currency":"OpenapiMoneyManagementResourceCurrencyBalanceSummary"},
  OpenapiMoneyManagementResourcePendingBalance: {"breakdown":"OpenapiMoneyManagementResourcePendingBreakdown"},
  OpenapiMoneyManagementResourcePendingBreakdown: {"by_source_type":"OpenapiMoneyManagementResourceBalanceBreakdownBySource","by_balance_type":"OpenapiMoneyManagementResourceBalanceBreakdownByBalance","by_date":"OpenapiMoneyManagementResourceBalanceBreakdownByDate"},
  OpenapiMoneyManagementResourceReserves: {"breakdown":"OpenapiMoneyManagementResourceReservesBreakdown"},
  OpenapiMoneyManagementResourceReservesBreakdown: {"payment_network_reserves":"OpenapiMoneyManagementResourcePaymentNetworkReserve"},
  OpenapiPayout: {"bank_account":"OpenapiTransferBankAccount","card":"OpenapiExternalAccountCard","payout_method_details":"OpenapiPayoutPayoutMethodDetails","blockchain_address":"OpenapiCryptocurrencyBlockchainAddressResourceExternalAccountBlockchainAddress","destination":"OpenapiCryptocurrencyBlockchainAddressResourceDeletedExternalAccountBlockchainAddress_or_OpenapiCryptocurrencyBlockchainAddressResourceExternalAccountBlockchainAddress_or_OpenapiDeletedExternalAccountBankAccount_or_OpenapiDeletedExternalAccountCard_or_OpenapiExternalAccountBankAccount_or_OpenapiExternalAccountCard_or_OpenapiExternalAccountFinancialAccountBalance"},
  OpenapiPayoutPayoutMethodDetails: {"bank_account":"OpenapiPayoutPayoutMethodDetailsResourceBankAccount","card":"OpenapiPayoutPayoutMethodDetailsResourceCard"},
  OpenapiCryptocurrencyBlockchainAddressResourceDeletedExternalAccountBlockchainAddress_or_OpenapiCryptocurrencyBlockchainAddressResourceExternalAccountBlockchainAddress_or_OpenapiDeletedExternalAccountBankAccount_or_OpenapiDeletedExternalAccountCard_or_OpenapiExternalAccountBankAccount_or_OpenapiExternalAccountCard_or_OpenapiExternalAccountFinancialAccountBalance: ["OpenapiCryptocurrencyBlockchainAddressResourceDeletedExternalAccountBlockchainAddress","OpenapiCryptocurrencyBlockchainAddressResourceExternalAccountBlockchainAddress","OpenapiDeletedExternalAccountBankAccount","OpenapiDeletedExternalAccountCard","OpenapiExternalAccountBankAccount","OpenapiExternalAccountCard","OpenapiExternalAccountFinancialAccountBalance"],
  OpenapiDeletedUser_or_OpenapiUser: ["OpenapiDeletedUser","OpenapiUser"],
};

export const v1ListKeys = {
  OpenapiMoneyManagementResourcePaymentsBalanceSummary: {"by_currency":"currency"},
};

export const v1Answers = {
  query: {"v1MoneyManagementBalanceSummary":"OpenapiMoneyManagementResourceBalanceSummary","v1ManagedChargeCardSummary":"OpenapiManagedChargeCardSummary","v1CryptoInvestmentInvestmentInfo":"OpenapiGetV1CryptoInvestmentInvestmentInfo","v1Payouts":"OpenapiGetV1Payouts","ajaxTillbookAccount":"OpenapiGetTillbookAccount","ajaxTillbookMobileOtherAccounts":"OpenapiGetTillbookMobileOtherAccounts","ajaxCurrentUserRetrieve":"OpenapiDeletedUser_or_OpenapiUser"},
  mutation: {"ajaxConfirmEmail":"OpenapiEmptyKelmor","deleteAjaxSessions":"OpenapiKelmorSessionsDelete","ajaxUserDevicesApnsToken":"OpenapiPostUserDevicesApnsToken","ajaxSessionsSendPhoneCode":"OpenapiKelmorSessionsSendPhoneCode","ajaxSessionsMerchant":"OpenapiSwitchMerchant","ajaxSessionsWebauthnChallengeIosToken":"OpenapiKelmorSessionsWebauthnChallengeIosToken"},
};

export const v1Kinds = {
  OpenapiCryptocurrencyBlockchainAddressResourceDeletedExternalAccountBlockchainAddress: {"object":"blockchain_address","deleted":true},
  OpenapiCryptocurrencyBlockchainAddressResourceExternalAccountBlockchainAddress: {"object":"blockchain_address"},
  OpenapiDeletedExternalAccountBankAccount: {"object":"bank_account","deleted":true},
  OpenapiDeletedExternalAccountCard: {"object":"card","deleted":true},
  OpenapiExternalAccountBankAccount: {"object":"bank_account"},
  OpenapiExternalAccountCard: {"object":"card"},
  OpenapiExternalAccountFinancialAccountBalance: {"object":"financial_account_balance"},
  OpenapiDeletedUser: {"object":"user","deleted":true},
  OpenapiUser: {"object":"user"},
};
