// Written by scripts/graphql-types.mjs. Do not edit.

export type OpenapiDeleteAjaxSessionsInput = {
  reason?: string | null;
};

export type OpenapiGetAjaxAllCustomersInput = {
  created?: OpenapiTimestampRangeInput | null;
  limit?: number | null;
  starting_after?: string | null;
};

export type OpenapiGetAjaxChartsApplicationsGrossEarningsVolumeInput = {
  start_time: number;
  end_time: number;
  unit: string;
};

export type OpenapiGetAjaxChartsApplicationsGrossVolumeInput = {
  start_time: number;
  end_time: number;
  unit: string;
};

export type OpenapiGetAjaxChartsApplicationsNewUserCountInput = {
  start_time: number;
  end_time: number;
  unit: string;
};

export type OpenapiGetAjaxChartsAverageVolumePerUserInput = {
  start_time: number;
  end_time: number;
  unit: string;
};

export type OpenapiGetAjaxChartsDefaultRuleImpactCountInput = {
  start_time: number;
  end_time: number;
  unit: string;
};

export type OpenapiGetAjaxChartsDisputeActivityInput = {
  start_time: number;
  end_time: number;
  unit: string;
};

export type OpenapiGetAjaxChartsDisputeCountInput = {
  start_time: number;
  end_time: number;
  unit: string;
};

export type OpenapiGetAjaxChartsGrossVolumeInput = {
  start_time: number;
  end_time: number;
  unit: string;
};

export type OpenapiGetAjaxChartsNetVolumeInput = {
  start_time: number;
  end_time: number;
  unit: string;
};

export type OpenapiGetAjaxChartsNewCustomerCountInput = {
  start_time: number;
  end_time: number;
  unit: string;
};

export type OpenapiGetAjaxChartsSuccessfulChargeCountInput = {
  start_time: number;
  end_time: number;
  unit: string;
};

export type OpenapiGetAjaxCustomerSpendListInput = {
  sort_field?: string | null;
  limit?: number | null;
  starting_after?: string | null;
};

export type OpenapiGetAjaxExecuteDataStoryInput = {
  report_type: string;
  parameters: unknown;
};

export type OpenapiGetAjaxGuestCustomerForPaymentInput = {
  payment_intent?: string | null;
  charge?: string | null;
};

export type OpenapiGetAjaxPaymentIntentsWithLegacyChargesInput = {
  client_source?: string | null;
  created?: OpenapiTimestampRangeInput | null;
  customer?: string | null;
  guest_customer?: string | null;
  limit?: number | null;
  risk?: string | null;
  starting_after_ts?: string | null;
  status?: Array<string> | null;
};

export type OpenapiGetAjaxTillbookAccountInput = {
  no_flags?: boolean | null;
  no_other_accounts?: boolean | null;
};

export type OpenapiGetAjaxTillbookMobileOtherAccountsInput = {
  first?: number | null;
  after?: string | null;
};

export type OpenapiGetV1CardoraCardsInput = {
  financial_account_v2?: string | null;
  limit?: number | null;
  offset?: number | null;
  starting_after?: string | null;
  status?: string | null;
};

export type OpenapiGetV1ChargesChargeInput = {
  charge: string;
};

export type OpenapiGetV1CustomersCustomerInput = {
  customer: string;
};

export type OpenapiGetV1DisputesDisputeInput = {
  dispute: string;
};

export type OpenapiGetV1DisputesInput = {
  created?: OpenapiTimestampRangeInput | null;
  limit?: number | null;
  starting_after?: string | null;
};

export type OpenapiGetV1EventsInput = {
  types?: Array<string> | null;
  limit?: number | null;
  starting_after?: string | null;
};

export type OpenapiGetV1GuestCustomersGuestCustomerInput = {
  guest_customer: string;
};

export type OpenapiGetV1ManagedChargeCardSummaryInput = {
  details?: boolean | null;
};

export type OpenapiGetV1MoneyManagementBalanceSummaryInput = {
  fetch_payments_balance_capabilities?: boolean | null;
};

export type OpenapiGetV1PaymentIntentsIntentInput = {
  intent: string;
};

export type OpenapiGetV1PaymentMethodsPaymentMethodInput = {
  payment_method: string;
};

export type OpenapiGetV1PaymentRecordsIdInput = {
  id: string;
};

export type OpenapiGetV1PayoutsInput = {
  currency?: string | null;
  limit?: number | null;
  starting_after?: string | null;
};

export type OpenapiGetV1RiskUiAccountStatusBannerInput = {
  locale?: string | null;
};

export type OpenapiGetV1SubscriptionsInput = {
  customer?: string | null;
  price?: string | null;
  status?: string | null;
  created?: OpenapiTimestampRangeInput | null;
  limit?: number | null;
  starting_after?: string | null;
};

export type OpenapiGetV1TillbookMobileUiWhatsNewInput = {
  locale?: string | null;
};

export type OpenapiGetV1TillbookSearchInput = {
  query?: string | null;
  type?: string | null;
  filters?: unknown;
  count?: number | null;
  offset?: number | null;
  facets?: boolean | null;
  sort_field?: string | null;
  sort_direction?: string | null;
  source?: string | null;
  prefix?: boolean | null;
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

export type OpenapiPostV1RefundsInput = {
  charge: string;
  amount?: number | null;
  reason?: string | null;
};

export type OpenapiTimestampRangeInput = {
  gte?: number | null;
  lte?: number | null;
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
  v1Refunds: (args: { input?: OpenapiPostV1RefundsInput | null; idempotencyKey?: string | null; v1Context: V1ContextInput; }, context: Context) => Answer<OpenapiRefund_or_OpenapiKioskoMerchantRefund | null>;
  ajaxConfirmEmail: (args: { input?: OpenapiPostAjaxConfirmEmailInput | null; v1Context: V1ContextInput; }, context: Context) => Answer<OpenapiEmptyKelmor | null>;
  deleteAjaxSessions: (args: { input?: OpenapiDeleteAjaxSessionsInput | null; v1Context: V1ContextInput; }, context: Context) => Answer<OpenapiKelmorSessionsDelete | null>;
  ajaxUserDevicesApnsToken: (args: { input?: OpenapiPostAjaxUserDevicesApnsTokenInput | null; v1Context: V1ContextInput; }, context: Context) => Answer<OpenapiPostUserDevicesApnsToken | null>;
  ajaxSessionsSendPhoneCode: (args: { input?: OpenapiPostAjaxSessionsSendPhoneCodeInput | null; v1Context: V1ContextInput; }, context: Context) => Answer<OpenapiKelmorSessionsSendPhoneCode | null>;
  ajaxSessionsMerchant: (args: { input?: OpenapiPostAjaxSessionsMerchantInput | null; v1Context: V1ContextInput; }, context: Context) => Answer<OpenapiSwitchMerchant | null>;
  ajaxSessionsWebauthnChallengeIosToken: (args: { input?: OpenapiPostAjaxSessionsWebauthnChallengeIosTokenInput | null; v1Context: V1ContextInput; }, context: Context) => Answer<OpenapiKelmorSessionsWebauthnChallengeIosToken | null>;
};

export type OpenapiAddress = {
  __typename: 'OpenapiAddress';
  city: string | null;
  country: string | null;
  line1: string | null;
  line2: string | null;
  postal_code: string | null;
  state: string | null;
};

export type OpenapiAlipayAccount = {
  __typename: 'OpenapiAlipayAccount';
  id: string;
  object: string | null;
};

export type OpenapiAlipayAccount_or_OpenapiBankAccount_or_OpenapiBitcoinReceiver_or_OpenapiCard_or_OpenapiSource = OpenapiAlipayAccount | OpenapiBankAccount | OpenapiBitcoinReceiver | OpenapiCard | OpenapiSource;

export type OpenapiAnalyticsAggregatedMetric = {
  __typename: 'OpenapiAnalyticsAggregatedMetric';
  total: number | null;
  average: number | null;
  currency: string | null;
  data: Link<Array<OpenapiAnalyticsData>>;
  estimated: boolean | null;
  last_job_date: number | null;
  percent_change: number | null;
  show_delayed_data_warning: boolean | null;
  unit: string | null;
};

export type OpenapiAnalyticsData = {
  __typename: 'OpenapiAnalyticsData';
  start_time: number;
  end_time: number;
  value: number;
};

export type OpenapiBalanceTransaction = {
  __typename: 'OpenapiBalanceTransaction';
  id: string;
  fee: number | null;
  fee_details: Link<Array<OpenapiFee> | null>;
  currency: string | null;
};

export type OpenapiBankAccount = {
  __typename: 'OpenapiBankAccount';
  id: string;
  object: string | null;
  bank_name: string | null;
  last4: string | null;
};

export type OpenapiBillingDetails = {
  __typename: 'OpenapiBillingDetails';
  name: string | null;
};

export type OpenapiBitcoinReceiver = {
  __typename: 'OpenapiBitcoinReceiver';
  id: string;
  object: string | null;
};

export type OpenapiCard = {
  __typename: 'OpenapiCard';
  id: string;
  object: string | null;
  brand: string | null;
  last4: string | null;
};

export type OpenapiCardoraCard = {
  __typename: 'OpenapiCardoraCard';
  id: string;
  status: string;
};

export type OpenapiCharge = {
  __typename: 'OpenapiCharge';
  id: string;
  object: string | null;
  amount: number;
  amount_refunded: number | null;
  balance_transaction: Link<OpenapiBalanceTransaction | null>;
  billing_details: Link<OpenapiBillingDetails | null>;
  captured: boolean | null;
  created: number;
  currency: string;
  customer: Link<OpenapiCustomer_or_OpenapiDeletedCustomer | null>;
  description: string | null;
  display_status: string | null;
  dispute: Link<OpenapiDispute | null>;
  disputed: boolean | null;
  early_fraud_warning: Link<OpenapiVigiloEarlyFraudWarning | null>;
  failure_code: string | null;
  failure_message: string | null;
  fraud_details: Link<OpenapiChargeFraudDetails | null>;
  invoice: Link<OpenapiInvoice | null>;
  metadata: unknown;
  outcome: Link<OpenapiChargeOutcome | null>;
  payment_method: string | null;
  payment_method_details: Link<OpenapiPaymentMethodDetails | null>;
  receipt_email: string | null;
  receipt_url: string | null;
  refundable: boolean | null;
  refunded: boolean | null;
  refunds: Link<OpenapiChargeRefunds | null>;
  status: string | null;
};

export type OpenapiChargeFraudDetails = {
  __typename: 'OpenapiChargeFraudDetails';
  zorvak_report: string | null;
};

export type OpenapiChargeOutcome = {
  __typename: 'OpenapiChargeOutcome';
  type: string | null;
  seller_message: string | null;
  reason: string | null;
};

export type OpenapiChargeRefunds = {
  __typename: 'OpenapiChargeRefunds';
  data: Link<Array<OpenapiRefund> | null>;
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

export type OpenapiCustomer = {
  __typename: 'OpenapiCustomer';
  id: string;
  object: string | null;
  name: string | null;
  email: string | null;
  description: string | null;
  created: number;
  metadata: unknown;
  cache_context_key: string | null;
  balance: number | null;
  currency: string | null;
  currency_locked: boolean | null;
  lifetime_value: Link<OpenapiCustomerResourceLifetimeValue | null>;
  spend_data: Link<OpenapiCustomerSpendData | null>;
  default_source: Link<OpenapiAlipayAccount_or_OpenapiBankAccount_or_OpenapiBitcoinReceiver_or_OpenapiCard_or_OpenapiSource | null>;
  invoice_settings: Link<OpenapiInvoiceSettingCustomerSetting | null>;
};

export type OpenapiCustomerList = {
  __typename: 'OpenapiCustomerList';
  data: Link<Array<OpenapiCustomer_or_OpenapiCustomerResourceGuestCustomer>>;
  has_more: boolean;
};

export type OpenapiCustomerResourceContact = {
  __typename: 'OpenapiCustomerResourceContact';
  name: string | null;
  email: string | null;
  phone: string | null;
  address: Link<OpenapiAddress | null>;
};

export type OpenapiCustomerResourceGuestCustomer = {
  __typename: 'OpenapiCustomerResourceGuestCustomer';
  id: string;
  object: string | null;
  created: number;
  livemode: boolean | null;
  contact: Link<OpenapiCustomerResourceContact | null>;
  payment_method: Link<OpenapiPaymentMethod | null>;
};

export type OpenapiCustomerResourceLifetimeValue = {
  __typename: 'OpenapiCustomerResourceLifetimeValue';
  amount: number;
  currency: string;
};

export type OpenapiCustomerSpendData = {
  __typename: 'OpenapiCustomerSpendData';
  gross_spend: number;
  num_payments: number;
  currency: string;
};

export type OpenapiCustomer_or_OpenapiCustomerResourceGuestCustomer = OpenapiCustomer | OpenapiCustomerResourceGuestCustomer;

export type OpenapiCustomer_or_OpenapiDeletedCustomer = OpenapiCustomer | OpenapiDeletedCustomer;

export type OpenapiDataStoryColumn = {
  __typename: 'OpenapiDataStoryColumn';
  name: string;
};

export type OpenapiDeletedCustomer = {
  __typename: 'OpenapiDeletedCustomer';
  id: string;
  object: string | null;
  deleted: boolean;
  cache_context_key: string | null;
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

export type OpenapiDispute = {
  __typename: 'OpenapiDispute';
  id: string;
  object: string | null;
  amount: number;
  currency: string;
  created: number;
  metadata: unknown;
  status: string;
  reason: string | null;
  charge: Link<OpenapiCharge | null>;
  evidence_details: Link<OpenapiDisputeEvidenceDetails | null>;
  is_charge_refundable: boolean | null;
};

export type OpenapiDisputeEvidenceDetails = {
  __typename: 'OpenapiDisputeEvidenceDetails';
  due_by: number | null;
  has_evidence: boolean | null;
  past_due: boolean | null;
  submission_count: number | null;
};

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

export type OpenapiFee = {
  __typename: 'OpenapiFee';
  amount: number;
  currency: string;
  description: string | null;
  type: string | null;
};

export type OpenapiGetAjaxPaymentIntentsWithLegacyCharges = {
  __typename: 'OpenapiGetAjaxPaymentIntentsWithLegacyCharges';
  data: Link<Array<OpenapiPaymentTillbookPaymentListDetailView>>;
  has_more: boolean;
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

export type OpenapiGetV1CardoraCards = {
  __typename: 'OpenapiGetV1CardoraCards';
  data: Link<Array<OpenapiCardoraCard>>;
  has_more: boolean;
};

export type OpenapiGetV1CryptoInvestmentInvestmentInfo = {
  __typename: 'OpenapiGetV1CryptoInvestmentInvestmentInfo';
  data: Link<Array<OpenapiCryptocurrencyInvestmentsResourceInvestmentInfo> | null>;
};

export type OpenapiGetV1Disputes = {
  __typename: 'OpenapiGetV1Disputes';
  data: Link<Array<OpenapiDispute>>;
  has_more: boolean;
};

export type OpenapiGetV1Events = {
  __typename: 'OpenapiGetV1Events';
  data: Link<Array<OpenapiNotificationEvent>>;
  has_more: boolean;
};

export type OpenapiGetV1Payouts = {
  __typename: 'OpenapiGetV1Payouts';
  data: Link<Array<OpenapiPayout>>;
  has_more: boolean;
};

export type OpenapiGetV1Subscriptions = {
  __typename: 'OpenapiGetV1Subscriptions';
  data: Link<Array<OpenapiSubscription>>;
  has_more: boolean;
};

export type OpenapiGetV1TillbookSearch = {
  __typename: 'OpenapiGetV1TillbookSearch';
  count: number;
  data: Link<Array<OpenapiTillbookSearchHit>>;
  facets: unknown;
};

export type OpenapiInvoice = {
  __typename: 'OpenapiInvoice';
  id: string;
  object: string | null;
  number: string | null;
  total: number;
  currency: string;
  status: string | null;
  created: number;
  deleted: boolean | null;
};

export type OpenapiInvoiceSettingCustomerSetting = {
  __typename: 'OpenapiInvoiceSettingCustomerSetting';
  default_payment_method: Link<OpenapiPaymentMethod | null>;
};

export type OpenapiKelmorMethodDataStoryExecuteDataStoryMethodDataStoryExecute = {
  __typename: 'OpenapiKelmorMethodDataStoryExecuteDataStoryMethodDataStoryExecute';
  id: string | null;
  query_id: string | null;
  columns: Link<Array<OpenapiDataStoryColumn>>;
  rows: unknown;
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

export type OpenapiKioskoMerchantRefund = {
  __typename: 'OpenapiKioskoMerchantRefund';
  id: string;
  object: string | null;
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

export type OpenapiNotificationEvent = {
  __typename: 'OpenapiNotificationEvent';
  id: string;
  type: string;
  created: number;
  customer_email: string | null;
  data: Link<OpenapiNotificationEventData | null>;
};

export type OpenapiNotificationEventData = {
  __typename: 'OpenapiNotificationEventData';
  object: unknown;
};

export type OpenapiOtherSearchHit = {
  __typename: 'OpenapiOtherSearchHit';
  id: string;
  object: string | null;
};

export type OpenapiPaymentIntent = {
  __typename: 'OpenapiPaymentIntent';
  id: string;
  object: string | null;
  amount: number;
  amount_capturable: number | null;
  amount_received: number | null;
  canceled_at: number | null;
  cancellation_reason: string | null;
  capture_method: string | null;
  client_secret: string | null;
  confirmation_method: string | null;
  created: number;
  currency: string;
  customer: Link<OpenapiCustomer_or_OpenapiDeletedCustomer | null>;
  description: string | null;
  display_status: string | null;
  invoice: Link<OpenapiInvoice | null>;
  latest_charge: Link<OpenapiCharge | null>;
  livemode: boolean | null;
  metadata: unknown;
  payment_method_types: Array<string> | null;
  receipt_email: string | null;
  status: string;
};

export type OpenapiPaymentMethod = {
  __typename: 'OpenapiPaymentMethod';
  id: string;
  object: string | null;
  type: string | null;
  metadata: unknown;
  customer: Link<OpenapiCustomer | null>;
  card: Link<OpenapiPaymentMethodCard | null>;
  us_bank_account: Link<OpenapiPaymentMethodUsBankAccount | null>;
};

export type OpenapiPaymentMethodCard = {
  __typename: 'OpenapiPaymentMethodCard';
  brand: string | null;
  last4: string | null;
  exp_month: number | null;
  exp_year: number | null;
  fingerprint: string | null;
  country: string | null;
  funding: string | null;
};

export type OpenapiPaymentMethodDetails = {
  __typename: 'OpenapiPaymentMethodDetails';
  type: string | null;
  card: Link<OpenapiPaymentMethodDetailsCard | null>;
  card_present: Link<OpenapiPaymentMethodDetailsCardPresent | null>;
};

export type OpenapiPaymentMethodDetailsCard = {
  __typename: 'OpenapiPaymentMethodDetailsCard';
  brand: string | null;
  last4: string | null;
  issuer: string | null;
  exp_month: number | null;
  exp_year: number | null;
};

export type OpenapiPaymentMethodDetailsCardPresent = {
  __typename: 'OpenapiPaymentMethodDetailsCardPresent';
  brand: string | null;
  last4: string | null;
};

export type OpenapiPaymentMethodUsBankAccount = {
  __typename: 'OpenapiPaymentMethodUsBankAccount';
  bank_name: string | null;
  last4: string | null;
};

export type OpenapiPaymentRecord = {
  __typename: 'OpenapiPaymentRecord';
  id: string;
  object: string | null;
  created: number;
  description: string | null;
  amount: Link<OpenapiPaymentsPrimitivesPaymentRecordsResourceAmount | null>;
  amount_authorized: Link<OpenapiPaymentsPrimitivesPaymentRecordsResourceAmount | null>;
  amount_requested: Link<OpenapiPaymentsPrimitivesPaymentRecordsResourceAmount | null>;
  amount_refunded: Link<OpenapiPaymentsPrimitivesPaymentRecordsResourceAmount | null>;
  amount_canceled: Link<OpenapiPaymentsPrimitivesPaymentRecordsResourceAmount | null>;
  amount_disputed: Link<OpenapiPaymentsPrimitivesPaymentRecordsResourceAmount | null>;
  amount_failed: Link<OpenapiPaymentsPrimitivesPaymentRecordsResourceAmount | null>;
  amount_guaranteed: Link<OpenapiPaymentsPrimitivesPaymentRecordsResourceAmount | null>;
  customer_details: Link<OpenapiPaymentsPrimitivesPaymentRecordsResourceCustomerDetails | null>;
  payment_reference: string | null;
  metadata: unknown;
  payment_method_details: Link<OpenapiPaymentsPrimitivesPaymentRecordsResourcePaymentMethodDetails | null>;
};

export type OpenapiPaymentTillbookPaymentListDetailView = {
  __typename: 'OpenapiPaymentTillbookPaymentListDetailView';
  id: string;
  amount: number;
  currency: string;
  created: number;
  created_ts: number | null;
  description: string | null;
  display_status: string | null;
  customer_id: string | null;
  customer_name: string | null;
  customer_email: string | null;
  customer_deleted: boolean | null;
  guest_customer_id: string | null;
  guest_customer_name: string | null;
  guest_customer_email: string | null;
  source_name: string | null;
};

export type OpenapiPaymentsPrimitivesPaymentRecordsResourceAmount = {
  __typename: 'OpenapiPaymentsPrimitivesPaymentRecordsResourceAmount';
  currency: string;
  value: number;
};

export type OpenapiPaymentsPrimitivesPaymentRecordsResourceCustomerDetails = {
  __typename: 'OpenapiPaymentsPrimitivesPaymentRecordsResourceCustomerDetails';
  customer: string | null;
  email: string | null;
  name: string | null;
  phone: string | null;
};

export type OpenapiPaymentsPrimitivesPaymentRecordsResourcePaymentMethodCustomDetails = {
  __typename: 'OpenapiPaymentsPrimitivesPaymentRecordsResourcePaymentMethodCustomDetails';
  display_name: string | null;
  type: string | null;
};

export type OpenapiPaymentsPrimitivesPaymentRecordsResourcePaymentMethodDetails = {
  __typename: 'OpenapiPaymentsPrimitivesPaymentRecordsResourcePaymentMethodDetails';
  custom: Link<OpenapiPaymentsPrimitivesPaymentRecordsResourcePaymentMethodCustomDetails | null>;
  payment_method: string | null;
  type: string | null;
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

export type OpenapiPlan = {
  __typename: 'OpenapiPlan';
  id: string;
  name: string | null;
};

export type OpenapiPlatformConnectionZorvakType = {
  __typename: 'OpenapiPlatformConnectionZorvakType';
  id: string;
  object: string | null;
  cache_context_key: string | null;
  created: number | null;
  nickname: string | null;
  email: string | null;
};

export type OpenapiPostUserDevicesApnsToken = {
  __typename: 'OpenapiPostUserDevicesApnsToken';
  device: string | null;
};

export type OpenapiRefund = {
  __typename: 'OpenapiRefund';
  id: string;
  object: string | null;
  amount: number;
  currency: string;
  status: string | null;
  reason: string | null;
  charge: Link<OpenapiCharge | null>;
  destination_details: Link<OpenapiRefundDestinationDetails | null>;
};

export type OpenapiRefundDestinationDetails = {
  __typename: 'OpenapiRefundDestinationDetails';
  id: string | null;
  card: Link<OpenapiRefundDestinationDetailsCard | null>;
};

export type OpenapiRefundDestinationDetailsCard = {
  __typename: 'OpenapiRefundDestinationDetailsCard';
  id: string | null;
  type: string | null;
};

export type OpenapiRefund_or_OpenapiKioskoMerchantRefund = OpenapiRefund | OpenapiKioskoMerchantRefund;

export type OpenapiRiskCommunicationAccountStatusAccountStatusBanner = {
  __typename: 'OpenapiRiskCommunicationAccountStatusAccountStatusBanner';
  key: string;
  type: string;
  dismissible: boolean;
  title: string | null;
  description: string;
  button: Link<OpenapiRiskCommunicationAccountStatusAccountStatusBannerButton | null>;
};

export type OpenapiRiskCommunicationAccountStatusAccountStatusBannerButton = {
  __typename: 'OpenapiRiskCommunicationAccountStatusAccountStatusBannerButton';
  text: string;
  url: string;
};

export type OpenapiRiskCommunicationAccountStatusAccountStatusBannerResponse = {
  __typename: 'OpenapiRiskCommunicationAccountStatusAccountStatusBannerResponse';
  banner: Link<OpenapiRiskCommunicationAccountStatusAccountStatusBanner | null>;
};

export type OpenapiSource = {
  __typename: 'OpenapiSource';
  id: string;
  object: string | null;
  type: string | null;
  card: Link<OpenapiSourceTypeCard | null>;
  ach_credit_transfer: Link<OpenapiSourceTypeAchCreditTransfer | null>;
};

export type OpenapiSourceTypeAchCreditTransfer = {
  __typename: 'OpenapiSourceTypeAchCreditTransfer';
  bank_name: string | null;
  account_number: string | null;
};

export type OpenapiSourceTypeCard = {
  __typename: 'OpenapiSourceTypeCard';
  brand: string | null;
  last4: string | null;
};

export type OpenapiSubscription = {
  __typename: 'OpenapiSubscription';
  id: string;
  object: string | null;
  created: number;
  status: string | null;
  cancel_at: number | null;
  cancel_at_period_end: boolean | null;
  collection_method: string | null;
  current_period_end: number | null;
  trial_end: number | null;
  customer_email: string | null;
  customer_name: string | null;
  customer: Link<OpenapiCustomer_or_OpenapiDeletedCustomer | null>;
  plan: Link<OpenapiPlan | null>;
};

export type OpenapiSwitchMerchant = {
  __typename: 'OpenapiSwitchMerchant';
  ok: boolean | null;
  merchant: string | null;
};

export type OpenapiTillbookMobileWhatsNew = {
  __typename: 'OpenapiTillbookMobileWhatsNew';
  content: Link<OpenapiTillbookMobileWhatsNewContent | null>;
};

export type OpenapiTillbookMobileWhatsNewContent = {
  __typename: 'OpenapiTillbookMobileWhatsNewContent';
  title: string | null;
  whats_new_items: Link<Array<OpenapiTillbookMobileWhatsNewItem> | null>;
};

export type OpenapiTillbookMobileWhatsNewItem = {
  __typename: 'OpenapiTillbookMobileWhatsNewItem';
  item_id: string;
  title: string | null;
  body: string | null;
};

export type OpenapiTillbookSearchHit = OpenapiPaymentIntent | OpenapiCharge | OpenapiPaymentRecord | OpenapiPlatformConnectionZorvakType | OpenapiOtherSearchHit;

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

export type OpenapiVigiloEarlyFraudWarning = {
  __typename: 'OpenapiVigiloEarlyFraudWarning';
  id: string;
  fraud_type: string | null;
  actionable: boolean | null;
};

export type Query<Context> = {
  v1RiskUiAccountStatusBanner: (args: { input?: OpenapiGetV1RiskUiAccountStatusBannerInput | null; v1Context: V1ContextInput; }, context: Context) => Answer<OpenapiRiskCommunicationAccountStatusAccountStatusBannerResponse | null>;
  v1MoneyManagementBalanceSummary: (args: { input?: OpenapiGetV1MoneyManagementBalanceSummaryInput | null; v1Context: V1ContextInput; }, context: Context) => Answer<OpenapiMoneyManagementResourceBalanceSummary | null>;
  v1ManagedChargeCardSummary: (args: { input?: OpenapiGetV1ManagedChargeCardSummaryInput | null; v1Context: V1ContextInput; }, context: Context) => Answer<OpenapiManagedChargeCardSummary | null>;
  v1CardoraCards: (args: { input?: OpenapiGetV1CardoraCardsInput | null; v1Context: V1ContextInput; }, context: Context) => Answer<OpenapiGetV1CardoraCards | null>;
  ajaxChartsGrossVolume: (args: { input?: OpenapiGetAjaxChartsGrossVolumeInput | null; v1Context: V1ContextInput; }, context: Context) => Answer<OpenapiAnalyticsAggregatedMetric | null>;
  ajaxChartsNetVolume: (args: { input?: OpenapiGetAjaxChartsNetVolumeInput | null; v1Context: V1ContextInput; }, context: Context) => Answer<OpenapiAnalyticsAggregatedMetric | null>;
  ajaxChartsSuccessfulChargeCount: (args: { input?: OpenapiGetAjaxChartsSuccessfulChargeCountInput | null; v1Context: V1ContextInput; }, context: Context) => Answer<OpenapiAnalyticsAggregatedMetric | null>;
  ajaxChartsNewCustomerCount: (args: { input?: OpenapiGetAjaxChartsNewCustomerCountInput | null; v1Context: V1ContextInput; }, context: Context) => Answer<OpenapiAnalyticsAggregatedMetric | null>;
  ajaxChartsAverageVolumePerUser: (args: { input?: OpenapiGetAjaxChartsAverageVolumePerUserInput | null; v1Context: V1ContextInput; }, context: Context) => Answer<OpenapiAnalyticsAggregatedMetric | null>;
  ajaxChartsDefaultRuleImpactCount: (args: { input?: OpenapiGetAjaxChartsDefaultRuleImpactCountInput | null; v1Context: V1ContextInput; }, context: Context) => Answer<OpenapiAnalyticsAggregatedMetric | null>;
  ajaxChartsDisputeActivity: (args: { input?: OpenapiGetAjaxChartsDisputeActivityInput | null; v1Context: V1ContextInput; }, context: Context) => Answer<OpenapiAnalyticsAggregatedMetric | null>;
  ajaxChartsDisputeCount: (args: { input?: OpenapiGetAjaxChartsDisputeCountInput | null; v1Context: V1ContextInput; }, context: Context) => Answer<OpenapiAnalyticsAggregatedMetric | null>;
  ajaxChartsApplicationsNewUserCount: (args: { input?: OpenapiGetAjaxChartsApplicationsNewUserCountInput | null; v1Context: V1ContextInput; }, context: Context) => Answer<OpenapiAnalyticsAggregatedMetric | null>;
  ajaxChartsApplicationsGrossVolume: (args: { input?: OpenapiGetAjaxChartsApplicationsGrossVolumeInput | null; v1Context: V1ContextInput; }, context: Context) => Answer<OpenapiAnalyticsAggregatedMetric | null>;
  ajaxChartsApplicationsGrossEarningsVolume: (args: { input?: OpenapiGetAjaxChartsApplicationsGrossEarningsVolumeInput | null; v1Context: V1ContextInput; }, context: Context) => Answer<OpenapiAnalyticsAggregatedMetric | null>;
  ajaxExecuteDataStory: (args: { input: OpenapiGetAjaxExecuteDataStoryInput; v1Context: V1ContextInput; }, context: Context) => Answer<OpenapiKelmorMethodDataStoryExecuteDataStoryMethodDataStoryExecute | null>;
  v1CryptoInvestmentInvestmentInfo: (args: { v1Context: V1ContextInput; }, context: Context) => Answer<OpenapiGetV1CryptoInvestmentInvestmentInfo | null>;
  v1CustomersCustomer: (args: { input: OpenapiGetV1CustomersCustomerInput; v1Context: V1ContextInput; }, context: Context) => Answer<OpenapiCustomer_or_OpenapiDeletedCustomer | null>;
  v1GuestCustomersGuestCustomer: (args: { input: OpenapiGetV1GuestCustomersGuestCustomerInput; v1Context: V1ContextInput; }, context: Context) => Answer<OpenapiCustomerResourceGuestCustomer | null>;
  ajaxAllCustomers: (args: { input?: OpenapiGetAjaxAllCustomersInput | null; v1Context: V1ContextInput; }, context: Context) => Answer<OpenapiCustomerList | null>;
  ajaxCustomerSpendList: (args: { input?: OpenapiGetAjaxCustomerSpendListInput | null; v1Context: V1ContextInput; }, context: Context) => Answer<OpenapiCustomerList | null>;
  v1Events: (args: { input: OpenapiGetV1EventsInput; v1Context: V1ContextInput; }, context: Context) => Answer<OpenapiGetV1Events | null>;
  v1PaymentMethodsPaymentMethod: (args: { input?: OpenapiGetV1PaymentMethodsPaymentMethodInput | null; v1Context: V1ContextInput; }, context: Context) => Answer<OpenapiPaymentMethod | null>;
  ajaxPaymentIntentsWithLegacyCharges: (args: { input?: OpenapiGetAjaxPaymentIntentsWithLegacyChargesInput | null; v1Context: V1ContextInput; }, context: Context) => Answer<OpenapiGetAjaxPaymentIntentsWithLegacyCharges | null>;
  v1PaymentIntentsIntent: (args: { input: OpenapiGetV1PaymentIntentsIntentInput; v1Context: V1ContextInput; }, context: Context) => Answer<OpenapiPaymentIntent | null>;
  v1ChargesCharge: (args: { input: OpenapiGetV1ChargesChargeInput; v1Context: V1ContextInput; }, context: Context) => Answer<OpenapiCharge | null>;
  v1PaymentRecordsId: (args: { input: OpenapiGetV1PaymentRecordsIdInput; v1Context: V1ContextInput; }, context: Context) => Answer<OpenapiPaymentRecord | null>;
  ajaxGuestCustomerForPayment: (args: { input?: OpenapiGetAjaxGuestCustomerForPaymentInput | null; v1Context: V1ContextInput; }, context: Context) => Answer<OpenapiCustomerResourceGuestCustomer | null>;
  v1Disputes: (args: { input?: OpenapiGetV1DisputesInput | null; v1Context: V1ContextInput; }, context: Context) => Answer<OpenapiGetV1Disputes | null>;
  v1DisputesDispute: (args: { input: OpenapiGetV1DisputesDisputeInput; v1Context: V1ContextInput; }, context: Context) => Answer<OpenapiDispute | null>;
  v1Payouts: (args: { input?: OpenapiGetV1PayoutsInput | null; v1Context: V1ContextInput; }, context: Context) => Answer<OpenapiGetV1Payouts | null>;
  v1TillbookSearch: (args: { input?: OpenapiGetV1TillbookSearchInput | null; v1Context: V1ContextInput; }, context: Context) => Answer<OpenapiGetV1TillbookSearch | null>;
  ajaxTillbookAccount: (args: { input?: OpenapiGetAjaxTillbookAccountInput | null; v1Context: V1ContextInput; }, context: Context) => Answer<OpenapiGetTillbookAccount | null>;
  ajaxTillbookMobileOtherAccounts: (args: { input?: OpenapiGetAjaxTillbookMobileOtherAccountsInput | null; v1Context: V1ContextInput; }, context: Context) => Answer<OpenapiGetTillbookMobileOtherAccounts | null>;
  ajaxCurrentUserRetrieve: (args: { v1Context: V1ContextInput; }, context: Context) => Answer<OpenapiDeletedUser_or_OpenapiUser | null>;
  v1Subscriptions: (args: { input?: OpenapiGetV1SubscriptionsInput | null; v1Context: V1ContextInput; }, context: Context) => Answer<OpenapiGetV1Subscriptions | null>;
  v1TillbookMobileUiWhatsNew: (args: { input?: OpenapiGetV1TillbookMobileUiWhatsNewInput | null; v1Context: V1ContextInput; }, context: Context) => Answer<OpenapiTillbookMobileWhatsNew | null>;
};
