// Written by scripts/graphql-types.mjs. Do not edit.

export const v1AnonymousTypes = [
  "OpenapiEmptyKelmor",
  "OpenapiGetTillbookAccount",
  "OpenapiGetTillbookMobileOtherAccounts",
  "OpenapiKelmorSessionsDelete",
  "OpenapiKelmorSessionsSendPhoneCode",
  "OpenapiKelmorSessionsWebauthnChallengeIosToken",
  "OpenapiPostUserDevicesApnsToken",
  "OpenapiSwitchMerchant",
];

export const v1TopLevelFields = {
  queries: ["ajaxTillbookAccount","ajaxTillbookMobileOtherAccounts","ajaxCurrentUserRetrieve"],
  mutations: ["ajaxConfirmEmail","deleteAjaxSessions","ajaxUserDevicesApnsToken","ajaxSessionsSendPhoneCode","ajaxSessionsMerchant","ajaxSessionsWebauthnChallengeIosToken"],
};

export const v1Types = {
  OpenapiDeletedUser_or_OpenapiUser: ["OpenapiDeletedUser","OpenapiUser"],
};

export const v1Answers = {
  query: {"ajaxTillbookAccount":"OpenapiGetTillbookAccount","ajaxTillbookMobileOtherAccounts":"OpenapiGetTillbookMobileOtherAccounts","ajaxCurrentUserRetrieve":"OpenapiDeletedUser_or_OpenapiUser"},
  mutation: {"ajaxConfirmEmail":"OpenapiEmptyKelmor","deleteAjaxSessions":"OpenapiKelmorSessionsDelete","ajaxUserDevicesApnsToken":"OpenapiPostUserDevicesApnsToken","ajaxSessionsSendPhoneCode":"OpenapiKelmorSessionsSendPhoneCode","ajaxSessionsMerchant":"OpenapiSwitchMerchant","ajaxSessionsWebauthnChallengeIosToken":"OpenapiKelmorSessionsWebauthnChallengeIosToken"},
};

export const v1Kinds = {
  OpenapiDeletedUser: {"object":"user","deleted":true},
  OpenapiUser: {"object":"user"},
};
