// Written by scripts/graphql-types.mjs. Do not edit.

export const v2AnonymousTypes = [
  "FeatureFlagEvaluation",
  "V2AccessibleSandboxes",
  "V2Amount",
  "V2CompartmentOfAccount",
  "V2CompartmentsLabel",
  "V2FeaturesPublicFeatureApi",
  "V2FeaturesPublicFeaturesApi",
  "V2FeaturesPublicStorageFinancialAddressesFeatureContainer",
  "V2FinancialAccountsPublicAvailableEntry",
  "V2FinancialAccountsPublicBalanceByFundsType",
  "V2FinancialAccountsPublicCreditFundedBy",
  "V2FinancialAccountsPublicFinancialAccountBalanceHash",
  "V2FinancialAccountsPublicFinancialAccountCreditHash",
  "V2FinancialAccountsPublicFinancialAccountMultiprocessorSettlementHash",
  "V2FinancialAccountsPublicFinancialAccountPaymentsHash",
  "V2FinancialAccountsPublicFinancialAccountStorageHash",
  "V2FinancialAccountsPublicInboundPendingEntry",
  "V2FinancialAccountsPublicListFinancialAccountsResponse",
  "V2FinancialAccountsPublicOutboundPendingEntry",
  "V2FinancialAddressesAuBankAccount",
  "V2FinancialAddressesBankAccount",
  "V2FinancialAddressesCaBankAccount",
  "V2FinancialAddressesCredentials",
  "V2FinancialAddressesCryptoWallet",
  "V2FinancialAddressesGbBankAccount",
  "V2FinancialAddressesListLegacyResponse",
  "V2FinancialAddressesListResponse",
  "V2FinancialAddressesMxBankAccount",
  "V2FinancialAddressesPostalAddress",
  "V2FinancialAddressesSepaBankAccount",
  "V2FinancialAddressesUsBankAccount",
  "V2FlowSearchResponse",
  "V2LivemodeParentCompartment",
  "V2ProgramDetails",
  "V2ProgramRate",
  "V2TransactionsListTransactionsResponse",
  "V2TransactionsScheduledFundsAvailability",
  "V2TransactionsStatusTransitions",
  "V2UserPermissions",
];

export const v2TopLevelFields = {
  queries: ["inlineRetrieveUserPermissions","v2RetrieveWorkspace","v2GetOrganizationById","v2GetCompartmentByV1AccountGraphQL","v2GetUserAccessibleSandboxes","v2GetNearestLivemodeParentCompartmentAttributes","v2ListFinancialAccounts","v2RetrieveFinancialAccount","v2ListTransactions","v2GetProgramDetails","v2ListFinancialAddresses","v2ListFinancialAddressesV2","v2EvaluateFeatureFlagsV2","v2SearchFlows"],
  mutations: ["v2UpdateFinancialAccount","v2CreateFinancialAddress","v2CreateFinancialAddressV2","v2CreditFinancialAddress"],
};

export const v2PossibleTypes = {
};
