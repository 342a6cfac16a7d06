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

export type OpenapiPostUserDevicesApnsToken = {
  __typename: 'OpenapiPostUserDevicesApnsToken';
  device: string | null;
};

export type OpenapiSwitchMerchant = {
  __typename: 'OpenapiSwitchMerchant';
  ok: boolean | null;
  merchant: string | null;
};

export type OpenapiUser = {
  __typename: 'OpenapiUser';
  id: string;
  object: string | null;
  permission_set: Array<string> | null;
};

export type Query<Context> = {
  ajaxTillbookAccount: (args: { input?: OpenapiGetAjaxTillbookAccountInput | null; v1Context: V1ContextInput; }, context: Context) => Answer<OpenapiGetTillbookAccount | null>;
  ajaxTillbookMobileOtherAccounts: (args: { input?: OpenapiGetAjaxTillbookMobileOtherAccountsInput | null; v1Context: V1ContextInput; }, context: Context) => Answer<OpenapiGetTillbookMobileOtherAccounts | null>;
  ajaxCurrentUserRetrieve: (args: { v1Context: V1ContextInput; }, context: Context) => Answer<OpenapiDeletedUser_or_OpenapiUser | null>;
};
