// Written by scripts/graphql-types.mjs. Do not edit.

export type OpenapiDeleteAjaxSessionsInput = {
  reason?: string | null;
};

export type OpenapiGetAjaxTillbookAccountInput = {
  no_flags?: boolean | null;
  no_other_accounts?: boolean | null;
};

export type OpenapiGetAjaxTillbookMobileOtherAccountsInput = {
  first?: number | null;
  after?: string | null;
};

export type OpenapiGetV1ManagedChargeCardSummaryInput = {
  details?: boolean | null;
};

export type OpenapiGetV1MoneyManagementBalanceSummaryInput = {
  fetch_payments_balance_capabilities?: boolean | null;
};

export type OpenapiGetV1PayoutsInput = {
  currency?: string | null;
  limit?: number | null;
  starting_after?: string | null;
};

export type OpenapiPostAjaxConfirmEmailInput = {
  code?: string | null;
  t?: string | null;
};

export type OpenapiPostAjaxSessionsMerchantInput = {
  merchant: string;
};

export type OpenapiPostAjaxSessionsSendPhoneCodeInput = {
  email?: string | null;
  password?: string | null;
};

export type OpenapiPostAjaxSessionsWebauthnChallengeIosTokenInput = {
  email?: string | null;
  password?: string | null;
};

export type OpenapiPostAjaxUserDevicesApnsTokenInput = {
  apns_token: string;
  app_target?: string | null;
  environment?: string | null;
  platform?: string | null;
  timezone?: string | null;
  user_agent?: string | null;
  vendor_id?: string | null;
};

export type V1ContextInput = {
  accountId?: string | null;
  id?: string | null;
  apiKey?: string | null;
  betaHeaders?: unknown;
  liveMode?: string | null;
};

type Answer<T> = T | Promise<T>;
type Link<T> = T | (() => Answer<T>);

export type Mutation<Context> = {
  ajaxConfirmEmail: (args: { input?: OpenapiPostAjaxConfirmEmailInput | null; v1Context: V1ContextInput; }, context: Context) => Answer<OpenapiEmptyKelmor | null>;
  deleteAjaxSessions: (args: { input?: OpenapiDeleteAjaxSessionsInput | null; v1Context: V1ContextInput; }, context: Context) => Answer<OpenapiKelmorSessionsDelete | null>;
  ajaxUserDevicesApnsToken: (args: { input?: OpenapiPostAjaxUserDevicesApnsTokenInput | null; v1Context: V1ContextInput; }, context: Context) => Answer<OpenapiPostUserDevicesApnsToken | null>;
  ajaxSessionsSendPhoneCode: (args: { input?: OpenapiPostAjaxSessionsSendPhoneCodeInput | null; v1Context: V1ContextInput; }, context: Context) => Answer<OpenapiKelmorSessionsSendPhoneCode | null>;
  ajaxSessionsMerchant: (args: { input?: OpenapiPostAjaxSessionsMerchantInput | null; v1Context: V1ContextInput; }, context: Context) => Answer<OpenapiSwitchMerchant | null>;
  ajaxSessionsWebauthnChallengeIosToken: (args: { input?: OpenapiPostAjaxSessionsWebauthnChallengeIosTokenInput | null; v1Context: V1ContextInput; }, context: Context) => Answer<OpenapiKelmorSessionsWebauthnChallengeIosToken | null>;
};

export type OpenapiCryptocurrencyBlockchainAddressResourceDeletedExternalAccountBlockchainAddress = {
  __typename: 'OpenapiCryptocurrencyBlockchainAddressResourceDeletedExternalAccountBlockchainAddress';
  id: string;
};

export type OpenapiCryptocurrencyBlockchainAddressResourceDeletedExternalAccountBlockchainAddress_or_OpenapiCryptocurrencyBlockchainAddressResourceExternalAccountBlockchainAddress_or_OpenapiDeletedExternalAccountBankAccount_or_OpenapiDeletedExternalAccountCard_or_OpenapiExternalAccountBankAccount_or_OpenapiExternalAccountCard_or_OpenapiExternalAccountFinancialAccountBalance = OpenapiCryptocurrencyBlockchainAddressResourceDeletedExternalAccountBlockchainAddress | OpenapiCryptocurrencyBlockchainAddressResourceExternalAccountBlockchainAddress | OpenapiDeletedExternalAccountBankAccount | OpenapiDeletedExternalAccountCard | OpenapiExternalAccountBankAccount | OpenapiExternalAccountCard | OpenapiExternalAccountFinancialAccountBalance;

export type OpenapiCryptocurrencyBlockchainAddressResourceExternalAccountBlockchainAddress = {
  __typename: 'OpenapiCryptocurrencyBlockchainAddressResourceExternalAccountBlockchainAddress';
  id: string;
  address: string | null;
  network: string | null;
  fingerprint: string | null;
  available_payout_methods: Array<string> | null;
  currency: string | null;
  created: number | null;
};

export type OpenapiCryptocurrencyInvestmentsResourceAmount = {
  __typename: 'OpenapiCryptocurrencyInvestmentsResourceAmount';
  value: number;
  currency: string;
};

export type OpenapiCryptocurrencyInvestmentsResourceInvestmentInfo = {
  __typename: 'OpenapiCryptocurrencyInvestmentsResourceInvestmentInfo';
  id: string;
  accepted_terms: boolean | null;
  apy: number;
  total_value: Link<OpenapiCryptocurrencyInvestmentsResourceAmount>;
  wallet_export_status: string | null;
};

export type OpenapiDeletedExternalAccountBankAccount = {
  __typename: 'OpenapiDeletedExternalAccountBankAccount';
  id: string;
};

export type OpenapiDeletedExternalAccountCard = {
  __typename: 'OpenapiDeletedExternalAccountCard';
  id: string;
};

export type OpenapiDeletedUser = {
  __typename: 'OpenapiDeletedUser';
  id: string;
  object: string | null;
};

export type OpenapiDeletedUser_or_OpenapiUser = OpenapiDeletedUser | OpenapiUser;

export type OpenapiEmptyKelmor = {
  __typename: 'OpenapiEmptyKelmor';
  dummyFieldDoNotUse: string | null;
};

export type OpenapiExternalAccountBankAccount = {
  __typename: 'OpenapiExternalAccountBankAccount';
  id: string;
};

export type OpenapiExternalAccountCard = {
  __typename: 'OpenapiExternalAccountCard';
  id: string;
  brand: string | null;
  last4: string | null;
  dynamic_last4: string | null;
  exp_month: number | null;
  exp_year: number | null;
  funding: string | null;
  cvc_check: string | null;
  issuer: string | null;
  fingerprint: string | null;
  available_payout_methods: Array<string> | null;
  country: string | null;
  created: number | null;
  currency: string | null;
  blocklisted: boolean | null;
  status: string | null;
};

export type OpenapiExternalAccountFinancialAccountBalance = {
  __typename: 'OpenapiExternalAccountFinancialAccountBalance';
  id: string;
};

export type OpenapiGetTillbookAccount = {
  __typename: 'OpenapiGetTillbookAccount';
  activated: boolean | null;
  address: unknown;
  auto_transfers_enabled: boolean | null;
  charges_enabled: boolean | null;
  controlling_platform: string | null;
  created: number | null;
  default_currency: string | null;
  external_account_currencies: Array<string> | null;
  full_permission_set: Array<string> | null;
  icon: string | null;
  is_plexa_platform: boolean | null;
  nickname: string | null;
  payment_permissions: unknown;
  sca_authentication_rules_apply: boolean | null;
  session_api_key: string | null;
  supported_presentment_currencies: Array<string> | null;
  test_mode_only: boolean | null;
  timezone: string | null;
  token: string | null;
  user: unknown;
  workspace_id: string | null;
};

export type OpenapiGetTillbookMobileOtherAccounts = {
  __typename: 'OpenapiGetTillbookMobileOtherAccounts';
  edges: unknown;
  nodes: unknown;
  page_info: unknown;
};

export type OpenapiGetV1CryptoInvestmentInvestmentInfo = {
  __typename: 'OpenapiGetV1CryptoInvestmentInvestmentInfo';
  data: Link<Array<OpenapiCryptocurrencyInvestmentsResourceInvestmentInfo> | null>;
};

export type OpenapiGetV1Payouts = {
  __typename: 'OpenapiGetV1Payouts';
  data: Link<Array<OpenapiPayout>>;
  has_more: boolean;
};

export type OpenapiKelmorSessionsDelete = {
  __typename: 'OpenapiKelmorSessionsDelete';
  redirect_location: string | null;
};

export type OpenapiKelmorSessionsSendPhoneCode = {
  __typename: 'OpenapiKelmorSessionsSendPhoneCode';
  id: string | null;
  error_type: string | null;
};

export type OpenapiKelmorSessionsWebauthnChallengeIosToken = {
  __typename: 'OpenapiKelmorSessionsWebauthnChallengeIosToken';
  id: string | null;
  bearer_token: string | null;
};

export type OpenapiManagedChargeCardSummary = {
  __typename: 'OpenapiManagedChargeCardSummary';
  credit_limit: number | null;
  currency: string | null;
  financial_account: string | null;
  next_payment_due_date: number | null;
  next_statement_close_date: number | null;
  rewards_earned_this_month: number | null;
  rewards_earned_all_time: number | null;
  statement_balance: number | null;
};

export type OpenapiMoneyManagementResourceAggregatedAmount = {
  __typename: 'OpenapiMoneyManagementResourceAggregatedAmount';
  value: number;
  currency: string;
};

export type OpenapiMoneyManagementResourceAvailableBalance = {
  __typename: 'OpenapiMoneyManagementResourceAvailableBalance';
  amount: number;
  breakdown: Link<OpenapiMoneyManagementResourceBalanceBreakdown | null>;
};

export type OpenapiMoneyManagementResourceAvailableInstant = {
  __typename: 'OpenapiMoneyManagementResourceAvailableInstant';
  amount: number;
};

export type OpenapiMoneyManagementResourceBalanceBreakdown = {
  __typename: 'OpenapiMoneyManagementResourceBalanceBreakdown';
  by_source_type: Link<Array<OpenapiMoneyManagementResourceBalanceBreakdownBySource> | null>;
  by_balance_type: Link<Array<OpenapiMoneyManagementResourceBalanceBreakdownByBalance> | null>;
};

export type OpenapiMoneyManagementResourceBalanceBreakdownByBalance = {
  __typename: 'OpenapiMoneyManagementResourceBalanceBreakdownByBalance';
  balance_type: string;
  amount: number;
};

export type OpenapiMoneyManagementResourceBalanceBreakdownByDate = {
  __typename: 'OpenapiMoneyManagementResourceBalanceBreakdownByDate';
  date: number;
  amount: number;
};

export type OpenapiMoneyManagementResourceBalanceBreakdownBySource = {
  __typename: 'OpenapiMoneyManagementResourceBalanceBreakdownBySource';
  source_type: string;
  amount: number;
};

export type OpenapiMoneyManagementResourceBalanceCapabilities = {
  __typename: 'OpenapiMoneyManagementResourceBalanceCapabilities';
  settlement_reserve: Link<OpenapiMoneyManagementResourceSettlementReserveStatus | null>;
};

export type OpenapiMoneyManagementResourceBalanceSummary = {
  __typename: 'OpenapiMoneyManagementResourceBalanceSummary';
  data: Link<OpenapiMoneyManagementResourceBalanceSummaryResourceData | null>;
};

export type OpenapiMoneyManagementResourceBalanceSummaryResourceData = {
  __typename: 'OpenapiMoneyManagementResourceBalanceSummaryResourceData';
  target_currency: string | null;
  total_aggregated_available: number;
  payments_balance_summary: Link<OpenapiMoneyManagementResourcePaymentsBalanceSummary | null>;
  financial_accounts: Link<Array<OpenapiMoneyManagementResourceFinancialAccountBalance> | null>;
};

export type OpenapiMoneyManagementResourceCurrencyBalanceSummary = {
  __typename: 'OpenapiMoneyManagementResourceCurrencyBalanceSummary';
  currency: string;
  available: Link<OpenapiMoneyManagementResourceAvailableBalance>;
  available_instant: Link<OpenapiMoneyManagementResourceAvailableInstant>;
  available_cardora: number | null;
  pending: Link<OpenapiMoneyManagementResourcePendingBalance>;
  refund_and_dispute_prefunding: number | null;
  reserves: Link<OpenapiMoneyManagementResourceReserves>;
};

export type OpenapiMoneyManagementResourceFinancialAccountBalance = {
  __typename: 'OpenapiMoneyManagementResourceFinancialAccountBalance';
  id: string;
  created: number;
  status: string;
  display_name: string | null;
  type: string;
  aggregated_available: Link<OpenapiMoneyManagementResourceAggregatedAmount>;
  available: Link<Array<OpenapiMoneyManagementResourceFinancialAccountBalanceResourceResourceFieldsBalanceEntry>>;
  inbound_pending: Link<Array<OpenapiMoneyManagementResourceFinancialAccountBalanceResourceResourceFieldsBalanceEntry>>;
  outbound_pending: Link<Array<OpenapiMoneyManagementResourceFinancialAccountBalanceResourceResourceFieldsBalanceEntry>>;
};

export type OpenapiMoneyManagementResourceFinancialAccountBalanceResourceResourceFieldsBalanceEntry = {
  __typename: 'OpenapiMoneyManagementResourceFinancialAccountBalanceResourceResourceFieldsBalanceEntry';
  value: number;
  currency: string;
};

export type OpenapiMoneyManagementResourcePaymentNetworkReserve = {
  __typename: 'OpenapiMoneyManagementResourcePaymentNetworkReserve';
  payment_network: string;
  amount: number;
};

export type OpenapiMoneyManagementResourcePaymentsBalanceSummary = {
  __typename: 'OpenapiMoneyManagementResourcePaymentsBalanceSummary';
  aggregated_available: number;
  aggregated_pending: number;
  aggregated_settlement_reserved_available: number;
  aggregated_settlement_reserved_pending: number;
  capabilities: Link<OpenapiMoneyManagementResourceBalanceCapabilities | null>;
  aggregated_pending_by_date: Link<Array<OpenapiMoneyManagementResourceBalanceBreakdownByDate> | null>;
  by_currency: Link<Array<OpenapiMoneyManagementResourceCurrencyBalanceSummary> | null>;
};

export type OpenapiMoneyManagementResourcePendingBalance = {
  __typename: 'OpenapiMoneyManagementResourcePendingBalance';
  amount: number;
  breakdown: Link<OpenapiMoneyManagementResourcePendingBreakdown | null>;
};

export type OpenapiMoneyManagementResourcePendingBreakdown = {
  __typename: 'OpenapiMoneyManagementResourcePendingBreakdown';
  by_source_type: Link<Array<OpenapiMoneyManagementResourceBalanceBreakdownBySource> | null>;
  by_balance_type: Link<Array<OpenapiMoneyManagementResourceBalanceBreakdownByBalance> | null>;
  by_date: Link<Array<OpenapiMoneyManagementResourceBalanceBreakdownByDate> | null>;
};

export type OpenapiMoneyManagementResourceReserves = {
  __typename: 'OpenapiMoneyManagementResourceReserves';
  amount: number;
  breakdown: Link<OpenapiMoneyManagementResourceReservesBreakdown | null>;
};

export type OpenapiMoneyManagementResourceReservesBreakdown = {
  __typename: 'OpenapiMoneyManagementResourceReservesBreakdown';
  risk_reserves: number;
  plexa_reserves: number;
  payment_network_reserves: Link<Array<OpenapiMoneyManagementResourcePaymentNetworkReserve> | null>;
  settlement_reserved_available: number;
  settlement_reserved_pending: number;
};

export type OpenapiMoneyManagementResourceSettlementReserveStatus = {
  __typename: 'OpenapiMoneyManagementResourceSettlementReserveStatus';
  settlement_reserve_active: boolean | null;
};

export type OpenapiPayout = {
  __typename: 'OpenapiPayout';
  id: string;
  object: string | null;
  amount: number;
  currency: string;
  created: number;
  arrival_date: number;
  automatic: boolean | null;
  method: string | null;
  status: string;
  type: string | null;
  payout_method: string | null;
  sent_out_of_band: boolean | null;
  failure_code: string | null;
  bank_account: Link<OpenapiTransferBankAccount | null>;
  card: Link<OpenapiExternalAccountCard | null>;
  payout_method_details: Link<OpenapiPayoutPayoutMethodDetails | null>;
  blockchain_address: Link<OpenapiCryptocurrencyBlockchainAddressResourceExternalAccountBlockchainAddress | null>;
  destination: Link<OpenapiCryptocurrencyBlockchainAddressResourceDeletedExternalAccountBlockchainAddress_or_OpenapiCryptocurrencyBlockchainAddressResourceExternalAccountBlockchainAddress_or_OpenapiDeletedExternalAccountBankAccount_or_OpenapiDeletedExternalAccountCard_or_OpenapiExternalAccountBankAccount_or_OpenapiExternalAccountCard_or_OpenapiExternalAccountFinancialAccountBalance | null>;
};

export type OpenapiPayoutPayoutMethodDetails = {
  __typename: 'OpenapiPayoutPayoutMethodDetails';
  type: string | null;
  bank_account: Link<OpenapiPayoutPayoutMethodDetailsResourceBankAccount | null>;
  card: Link<OpenapiPayoutPayoutMethodDetailsResourceCard | null>;
};

export type OpenapiPayoutPayoutMethodDetailsResourceBankAccount = {
  __typename: 'OpenapiPayoutPayoutMethodDetailsResourceBankAccount';
  bank_name: string | null;
  last4: string | null;
  country: string | null;
  routing_number: string | null;
};

export type OpenapiPayoutPayoutMethodDetailsResourceCard = {
  __typename: 'OpenapiPayoutPayoutMethodDetailsResourceCard';
  last4: string | null;
  brand: string | null;
  exp_month: number | null;
  exp_year: number | null;
};

export type OpenapiPostUserDevicesApnsToken = {
  __typename: 'OpenapiPostUserDevicesApnsToken';
  device: string | null;
};

export type OpenapiSwitchMerchant = {
  __typename: 'OpenapiSwitchMerchant';
  ok: boolean | null;
  merchant: string | null;
};

export type OpenapiTransferBankAccount = {
  __typename: 'OpenapiTransferBankAccount';
  id: string;
  bank_name: string | null;
  last4: string | null;
  routing_number: string | null;
  account_holder_name: string | null;
  banking_partner: string | null;
  country: string | null;
  created: number | null;
  currency: string | null;
  status: string | null;
  fingerprint: string | null;
  account_type: string | null;
};

export type OpenapiUser = {
  __typename: 'OpenapiUser';
  id: string;
  object: string | null;
  permission_set: Array<string> | null;
};

export type Query<Context> = {
  v1MoneyManagementBalanceSummary: (args: { input?: OpenapiGetV1MoneyManagementBalanceSummaryInput | null; v1Context: V1ContextInput; }, context: Context) => Answer<OpenapiMoneyManagementResourceBalanceSummary | null>;
  v1ManagedChargeCardSummary: (args: { input?: OpenapiGetV1ManagedChargeCardSummaryInput | null; v1Context: V1ContextInput; }, context: Context) => Answer<OpenapiManagedChargeCardSummary | null>;
  v1CryptoInvestmentInvestmentInfo: (args: { v1Context: V1ContextInput; }, context: Context) => Answer<OpenapiGetV1CryptoInvestmentInvestmentInfo | null>;
  v1Payouts: (args: { input?: OpenapiGetV1PayoutsInput | null; v1Context: V1ContextInput; }, context: Context) => Answer<OpenapiGetV1Payouts | null>;
  ajaxTillbookAccount: (args: { input?: OpenapiGetAjaxTillbookAccountInput | null; v1Context: V1ContextInput; }, context: Context) => Answer<OpenapiGetTillbookAccount | null>;
  ajaxTillbookMobileOtherAccounts: (args: { input?: OpenapiGetAjaxTillbookMobileOtherAccountsInput | null; v1Context: V1ContextInput; }, context: Context) => Answer<OpenapiGetTillbookMobileOtherAccounts | null>;
  ajaxCurrentUserRetrieve: (args: { v1Context: V1ContextInput; }, context: Context) => Answer<OpenapiDeletedUser_or_OpenapiUser | null>;
};
