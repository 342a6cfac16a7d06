// Written by scripts/graphql-types.mjs. Do not edit.

export type V2AmountInput = {
  currency: string;
  value: number;
};

export type V2FinancialAccountsPublicOpenEnumFinancialAccountFilterType = 'storage' | 'payments' | 'accrued_fees' | 'multiprocessor_settlement' | 'credit' | 'savings';

export type V2FinancialAddressesBankAccountRequestPropertiesInput = {
  currency: V2FinancialAddressesCurrency;
};

export type V2FinancialAddressesCryptoWalletInput = {
  network: string;
};

export type V2FinancialAddressesCryptoWalletRequestPropertiesInput = {
  network: string;
};

export type V2FinancialAddressesCurrency = 'usd' | 'gbp' | 'eur' | 'mxn' | 'aud' | 'cad' | 'usdc' | 'ousd';

export type V2FinancialAddressesOpenEnumCredentialType = 'us_bank_account' | 'gb_bank_account' | 'sepa_bank_account' | 'mx_bank_account' | 'au_bank_account' | 'ca_bank_account' | 'crypto_wallet';

export type V2FinancialAddressesOpenEnumFinancialAddressIncludes = 'credentials_us_bank_account_account_number' | 'credentials_gb_bank_account_account_number' | 'credentials_sepa_bank_account_iban' | 'credentials_au_bank_account_account_number' | 'credentials_ca_bank_account_account_number';

export type V2FinancialAddressesOpenEnumFinancialAddressType = 'bank_account' | 'crypto_wallet';

export type V2FinancialAddressesOpenEnumMoneyMovementType = 'ach' | 'acss' | 'becs' | 'fps' | 'sepa_credit_transfer';

export type V2FlowSearchAmountFiltersInput = {
  amount?: string | null;
  currency?: string | null;
};

export type V2FlowSearchCreatedTimestampFiltersInput = {
  created_gte?: string | null;
};

export type V2FlowSearchFlowSearchFlowType = 'bankweave_fee' | 'adjustment' | 'inbound_transfer' | 'outbound_payment' | 'outbound_transfer' | 'earned_credit' | 'received_credit' | 'received_debit' | 'tax_fund' | 'currency_conversion' | 'debit_dispute' | 'payout_link' | 'payout_intent' | 'cardora_authorization' | 'crypto_investment_deposit' | 'crypto_investment_withdrawal';

export type V2FlowSearchOpenEnumFlowSearchFlowStatus = 'canceled' | 'failed' | 'processing' | 'succeeded' | 'pending' | 'scheduled';

export type V2MerchantToCompartmentMappingMode = 'livemode' | 'testmode';

export type ZorvakContextInput = {
  apiKey?: string | null;
  id?: string | null;
  liveMode?: string | null;
};

type Answer<T> = T | Promise<T>;
type Link<T> = T | (() => Answer<T>);

export type FeatureFlagEvaluation = {
  __typename: 'FeatureFlagEvaluation';
  key: string;
  value: boolean;
};

export type FeatureFlagEvaluations = {
  __typename: 'FeatureFlagEvaluations';
  id: string;
  livemode: boolean;
  evaluations: Link<Array<FeatureFlagEvaluation>>;
};

export type Mutation<Context> = {
  v2UpdateFinancialAccount: (args: { id: string; context: ZorvakContextInput; display_name?: string | null; }, context: Context) => Answer<V2FinancialAccountsPublicFinancialAccount | null>;
  v2CreateFinancialAddress: (args: { financial_account: string; context: ZorvakContextInput; type: V2FinancialAddressesOpenEnumCredentialType; settlement_currency?: V2FinancialAddressesCurrency | null; crypto_wallet?: V2FinancialAddressesCryptoWalletInput | null; }, context: Context) => Answer<V2FinancialAddressesFinancialAddressLegacy | null>;
  v2CreateFinancialAddressV2: (args: { financial_account: string; context: ZorvakContextInput; type: V2FinancialAddressesOpenEnumFinancialAddressType; settlement_currency?: V2FinancialAddressesCurrency | null; bank_account?: V2FinancialAddressesBankAccountRequestPropertiesInput | null; crypto_wallet?: V2FinancialAddressesCryptoWalletRequestPropertiesInput | null; }, context: Context) => Answer<V2FinancialAddressesFinancialAddress | null>;
  v2CreditFinancialAddress: (args: { id: string; amount: V2AmountInput; network: V2FinancialAddressesOpenEnumMoneyMovementType; context: ZorvakContextInput; }, context: Context) => Answer<V2FinancialAddressesCredit | null>;
};

export type Query<Context> = {
  inlineRetrieveUserPermissions: (args: { compartmentId?: string | null; context: ZorvakContextInput; }, context: Context) => Answer<V2UserPermissions | null>;
  v2RetrieveWorkspace: (args: { context: ZorvakContextInput; }, context: Context) => Answer<V2CompartmentsWorkspace | null>;
  v2GetOrganizationById: (args: { id: string; context: ZorvakContextInput; }, context: Context) => Answer<V2CompartmentsOrganization | null>;
  v2GetCompartmentByV1AccountGraphQL: (args: { v1_account_id: string; merchant_to_compartment_mapping_mode: V2MerchantToCompartmentMappingMode; context: ZorvakContextInput; }, context: Context) => Answer<V2CompartmentOfAccount | null>;
  v2GetUserAccessibleSandboxes: (args: { live_compartment_parent_id: string; include_legacy_testmode?: boolean | null; include_is_tillbook_accessible?: boolean | null; context: ZorvakContextInput; }, context: Context) => Answer<V2AccessibleSandboxes | null>;
  v2GetNearestLivemodeParentCompartmentAttributes: (args: { id: string; include_v1_backing_merchant_le_country?: boolean | null; context: ZorvakContextInput; }, context: Context) => Answer<V2LivemodeParentCompartment | null>;
  v2ListFinancialAccounts: (args: { context: ZorvakContextInput; limit?: number | null; types?: Array<V2FinancialAccountsPublicOpenEnumFinancialAccountFilterType> | null; }, context: Context) => Answer<V2FinancialAccountsPublicListFinancialAccountsResponse | null>;
  v2RetrieveFinancialAccount: (args: { context: ZorvakContextInput; id: string; }, context: Context) => Answer<V2FinancialAccountsPublicFinancialAccount | null>;
  v2ListTransactions: (args: { context: ZorvakContextInput; flow?: string | null; }, context: Context) => Answer<V2TransactionsListTransactionsResponse | null>;
  v2GetProgramDetails: (args: { context: ZorvakContextInput; program: string; }, context: Context) => Answer<V2ProgramDetails | null>;
  v2ListFinancialAddresses: (args: { financial_account: string; include?: Array<V2FinancialAddressesOpenEnumFinancialAddressIncludes> | null; context: ZorvakContextInput; limit?: number | null; }, context: Context) => Answer<V2FinancialAddressesListLegacyResponse | null>;
  v2ListFinancialAddressesV2: (args: { financial_account: string; context: ZorvakContextInput; }, context: Context) => Answer<V2FinancialAddressesListResponse | null>;
  v2EvaluateFeatureFlagsV2: (args: { context: ZorvakContextInput; requested_flag_sets: Array<string>; app_name: string; }, context: Context) => Answer<FeatureFlagEvaluations | null>;
  v2SearchFlows: (args: { context: ZorvakContextInput; statuses?: Array<V2FlowSearchOpenEnumFlowSearchFlowStatus> | null; types?: Array<V2FlowSearchFlowSearchFlowType> | null; created?: V2FlowSearchCreatedTimestampFiltersInput | null; amount?: V2FlowSearchAmountFiltersInput | null; limit?: number | null; }, context: Context) => Answer<V2FlowSearchResponse | null>;
};

export type V2AccessibleSandboxes = {
  __typename: 'V2AccessibleSandboxes';
  organizations: Link<Array<V2SandboxOrganization> | null>;
  workspaces: Link<Array<V2SandboxWorkspace> | null>;
  v1_backing_merchant_legacy_testmode: string | null;
};

export type V2Amount = {
  __typename: 'V2Amount';
  currency: string;
  value: number;
};

export type V2CompartmentOfAccount = {
  __typename: 'V2CompartmentOfAccount';
  compartment_id: string | null;
};

export type V2CompartmentsLabel = {
  __typename: 'V2CompartmentsLabel';
  usage_type: string | null;
};

export type V2CompartmentsOrganization = {
  __typename: 'V2CompartmentsOrganization';
  id: string;
  name: string | null;
  livemode: boolean | null;
};

export type V2CompartmentsWorkspace = {
  __typename: 'V2CompartmentsWorkspace';
  id: string;
  compartment_labels: Link<Array<V2CompartmentsLabel> | null>;
  name: string | null;
  parent_organization_id: string | null;
  is_legacy_testmode_compartment: boolean | null;
  parent_compartment_id: string | null;
  root_compartment_id: string | null;
  livemode: boolean | null;
};

export type V2FeaturesPublicFeatureApi = {
  __typename: 'V2FeaturesPublicFeatureApi';
  id: string;
  status: string | null;
};

export type V2FeaturesPublicFeaturesApi = {
  __typename: 'V2FeaturesPublicFeaturesApi';
  storage_financial_addresses: Link<V2FeaturesPublicStorageFinancialAddressesFeatureContainer | null>;
};

export type V2FeaturesPublicStorageFinancialAddressesFeatureContainer = {
  __typename: 'V2FeaturesPublicStorageFinancialAddressesFeatureContainer';
  aba: Link<V2FeaturesPublicFeatureApi | null>;
};

export type V2FinancialAccountsPublicAvailableEntry = {
  __typename: 'V2FinancialAccountsPublicAvailableEntry';
  value: Link<V2Amount>;
};

export type V2FinancialAccountsPublicBalanceByFundsType = {
  __typename: 'V2FinancialAccountsPublicBalanceByFundsType';
  payment_processing: Link<V2FinancialAccountsPublicFinancialAccountBalanceHash | null>;
  stored_value: Link<V2FinancialAccountsPublicFinancialAccountBalanceHash | null>;
};

export type V2FinancialAccountsPublicCreditFundedBy = {
  __typename: 'V2FinancialAccountsPublicCreditFundedBy';
  type: string | null;
};

export type V2FinancialAccountsPublicFinancialAccount = {
  __typename: 'V2FinancialAccountsPublicFinancialAccount';
  id: string;
  type: string;
  status: string;
  country: string | null;
  display_name: string | null;
  feature_details: Link<V2FeaturesPublicFeaturesApi | null>;
  storage: Link<V2FinancialAccountsPublicFinancialAccountStorageHash | null>;
  payments: Link<V2FinancialAccountsPublicFinancialAccountPaymentsHash | null>;
  credit: Link<V2FinancialAccountsPublicFinancialAccountCreditHash | null>;
  multiprocessor_settlement: Link<V2FinancialAccountsPublicFinancialAccountMultiprocessorSettlementHash | null>;
  balance: Link<V2FinancialAccountsPublicFinancialAccountBalanceHash | null>;
};

export type V2FinancialAccountsPublicFinancialAccountBalanceHash = {
  __typename: 'V2FinancialAccountsPublicFinancialAccountBalanceHash';
  available: Link<Array<V2FinancialAccountsPublicAvailableEntry> | null>;
  inbound_pending: Link<Array<V2FinancialAccountsPublicInboundPendingEntry> | null>;
  outbound_pending: Link<Array<V2FinancialAccountsPublicOutboundPendingEntry> | null>;
};

export type V2FinancialAccountsPublicFinancialAccountCreditHash = {
  __typename: 'V2FinancialAccountsPublicFinancialAccountCreditHash';
  funded_by: Link<V2FinancialAccountsPublicCreditFundedBy | null>;
};

export type V2FinancialAccountsPublicFinancialAccountMultiprocessorSettlementHash = {
  __typename: 'V2FinancialAccountsPublicFinancialAccountMultiprocessorSettlementHash';
  settlement_currencies: Array<string> | null;
};

export type V2FinancialAccountsPublicFinancialAccountPaymentsHash = {
  __typename: 'V2FinancialAccountsPublicFinancialAccountPaymentsHash';
  default_currency: string | null;
  settlement_currencies: Array<string> | null;
  balance_by_funds_type: Link<V2FinancialAccountsPublicBalanceByFundsType | null>;
};

export type V2FinancialAccountsPublicFinancialAccountStorageHash = {
  __typename: 'V2FinancialAccountsPublicFinancialAccountStorageHash';
  holds_currencies: Array<string> | null;
  funds_holding_structure: string | null;
  funds_usage_type: string | null;
};

export type V2FinancialAccountsPublicInboundPendingEntry = {
  __typename: 'V2FinancialAccountsPublicInboundPendingEntry';
  value: Link<V2Amount>;
};

export type V2FinancialAccountsPublicListFinancialAccountsResponse = {
  __typename: 'V2FinancialAccountsPublicListFinancialAccountsResponse';
  data: Link<Array<V2FinancialAccountsPublicFinancialAccount>>;
};

export type V2FinancialAccountsPublicOutboundPendingEntry = {
  __typename: 'V2FinancialAccountsPublicOutboundPendingEntry';
  value: Link<V2Amount>;
};

export type V2FinancialAddressesAuBankAccount = {
  __typename: 'V2FinancialAddressesAuBankAccount';
  bsb: string | null;
  account_number: string | null;
  bic: string | null;
  last4: string | null;
  bank_name: string | null;
  account_holder_name: string | null;
};

export type V2FinancialAddressesBankAccount = {
  __typename: 'V2FinancialAddressesBankAccount';
  type: string;
  currency: string | null;
  aba: Link<V2FinancialAddressesUsBankAccount | null>;
  sort_code: Link<V2FinancialAddressesGbBankAccount | null>;
  iban: Link<V2FinancialAddressesSepaBankAccount | null>;
  clabe: Link<V2FinancialAddressesMxBankAccount | null>;
  bsb: Link<V2FinancialAddressesAuBankAccount | null>;
  cpa: Link<V2FinancialAddressesCaBankAccount | null>;
};

export type V2FinancialAddressesCaBankAccount = {
  __typename: 'V2FinancialAddressesCaBankAccount';
  account_number: string | null;
  bank_name: string | null;
  bic: string | null;
  institution_number: string | null;
  last4: string | null;
  transit_number: string | null;
  account_holder_name: string | null;
};

export type V2FinancialAddressesCredentials = {
  __typename: 'V2FinancialAddressesCredentials';
  type: string;
  us_bank_account: Link<V2FinancialAddressesUsBankAccount | null>;
  gb_bank_account: Link<V2FinancialAddressesGbBankAccount | null>;
  sepa_bank_account: Link<V2FinancialAddressesSepaBankAccount | null>;
  mx_bank_account: Link<V2FinancialAddressesMxBankAccount | null>;
  au_bank_account: Link<V2FinancialAddressesAuBankAccount | null>;
  ca_bank_account: Link<V2FinancialAddressesCaBankAccount | null>;
  crypto_wallet: Link<V2FinancialAddressesCryptoWallet | null>;
};

export type V2FinancialAddressesCredit = {
  __typename: 'V2FinancialAddressesCredit';
  id: string;
};

export type V2FinancialAddressesCryptoWallet = {
  __typename: 'V2FinancialAddressesCryptoWallet';
  address: string | null;
  network: string | null;
  memo: string | null;
};

export type V2FinancialAddressesFinancialAddress = {
  __typename: 'V2FinancialAddressesFinancialAddress';
  id: string;
  status: string;
  type: string;
  settlement_currency: string | null;
  bank_account: Link<V2FinancialAddressesBankAccount | null>;
  crypto_wallet: Link<V2FinancialAddressesCryptoWallet | null>;
};

export type V2FinancialAddressesFinancialAddressLegacy = {
  __typename: 'V2FinancialAddressesFinancialAddressLegacy';
  id: string;
  status: string;
  currency: string;
  settlement_currency: string | null;
  credentials: Link<V2FinancialAddressesCredentials | null>;
};

export type V2FinancialAddressesGbBankAccount = {
  __typename: 'V2FinancialAddressesGbBankAccount';
  account_number: string | null;
  sort_code: string | null;
  iban: string | null;
  bic: string | null;
  last4: string | null;
  account_holder_name: string | null;
};

export type V2FinancialAddressesListLegacyResponse = {
  __typename: 'V2FinancialAddressesListLegacyResponse';
  data: Link<Array<V2FinancialAddressesFinancialAddressLegacy>>;
};

export type V2FinancialAddressesListResponse = {
  __typename: 'V2FinancialAddressesListResponse';
  data: Link<Array<V2FinancialAddressesFinancialAddress>>;
};

export type V2FinancialAddressesMxBankAccount = {
  __typename: 'V2FinancialAddressesMxBankAccount';
  clabe: string | null;
  account_holder_name: string | null;
};

export type V2FinancialAddressesPostalAddress = {
  __typename: 'V2FinancialAddressesPostalAddress';
  line1: string | null;
  line2: string | null;
  town: string | null;
  city: string | null;
  state: string | null;
  postal_code: string | null;
  country: string | null;
};

export type V2FinancialAddressesSepaBankAccount = {
  __typename: 'V2FinancialAddressesSepaBankAccount';
  iban: string | null;
  bic: string | null;
  last4: string | null;
  bank_name: string | null;
  account_holder_name: string | null;
  country: string | null;
};

export type V2FinancialAddressesUsBankAccount = {
  __typename: 'V2FinancialAddressesUsBankAccount';
  account_number: string | null;
  routing_number: string | null;
  bic: string | null;
  last4: string | null;
  bank_name: string | null;
  account_holder_name: string | null;
  account_holder_address: Link<V2FinancialAddressesPostalAddress | null>;
};

export type V2FlowSearchFlowReference = {
  __typename: 'V2FlowSearchFlowReference';
  id: string;
  type: V2FlowSearchFlowSearchFlowType;
};

export type V2FlowSearchResponse = {
  __typename: 'V2FlowSearchResponse';
  data: Link<Array<V2FlowSearchFlowReference>>;
};

export type V2LivemodeParentCompartment = {
  __typename: 'V2LivemodeParentCompartment';
  workspace_id: string | null;
  organization_id: string | null;
  name: string | null;
  v1_backing_merchant_live_parent: string | null;
};

export type V2ProgramDetails = {
  __typename: 'V2ProgramDetails';
  rate: Link<V2ProgramRate | null>;
  next_disbursement_date: string | null;
};

export type V2ProgramRate = {
  __typename: 'V2ProgramRate';
  percentage: number | null;
  period: string | null;
};

export type V2SandboxOrganization = {
  __typename: 'V2SandboxOrganization';
  cache_context_key: string | null;
  id: string;
  name: string | null;
  workspaces: Link<Array<V2SandboxWorkspace> | null>;
};

export type V2SandboxWorkspace = {
  __typename: 'V2SandboxWorkspace';
  cache_context_key: string | null;
  id: string;
  icon: string | null;
  name: string | null;
  merchant_id: string | null;
  is_tillbook_accessible: boolean | null;
  is_legacy_testmode_compartment: boolean | null;
};

export type V2TransactionsListTransactionsResponse = {
  __typename: 'V2TransactionsListTransactionsResponse';
  data: Link<Array<V2TransactionsTransaction>>;
};

export type V2TransactionsScheduledFundsAvailability = {
  __typename: 'V2TransactionsScheduledFundsAvailability';
  effective_at: string | null;
};

export type V2TransactionsStatusTransitions = {
  __typename: 'V2TransactionsStatusTransitions';
  posted_at: string | null;
};

export type V2TransactionsTransaction = {
  __typename: 'V2TransactionsTransaction';
  id: string;
  category: string | null;
  status_transitions: Link<V2TransactionsStatusTransitions | null>;
  schedule_funds_availability: Link<Array<V2TransactionsScheduledFundsAvailability> | null>;
};

export type V2UserPermissions = {
  __typename: 'V2UserPermissions';
  permissions: Array<string> | null;
};
