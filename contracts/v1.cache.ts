// Written by scripts/graphql-types.mjs. Do not edit.
import type { InMemoryCacheConfig } from '@apollo/client';

export const v1Cache: InMemoryCacheConfig = {
  possibleTypes: {
    OpenapiDeletedUser_or_OpenapiUser: ['OpenapiDeletedUser', 'OpenapiUser'],
  },
  typePolicies: {
    Query: { fields: { ajaxTillbookAccount: { keyArgs: ['input', 'v1Context'] }, ajaxTillbookMobileOtherAccounts: { keyArgs: ['input', 'v1Context'] }, ajaxCurrentUserRetrieve: { keyArgs: ['v1Context'] } } },
    Mutation: { fields: { ajaxConfirmEmail: { keyArgs: ['input', 'v1Context'] }, deleteAjaxSessions: { keyArgs: ['input', 'v1Context'] }, ajaxUserDevicesApnsToken: { keyArgs: ['input', 'v1Context'] }, ajaxSessionsSendPhoneCode: { keyArgs: ['input', 'v1Context'] }, ajaxSessionsMerchant: { keyArgs: ['input', 'v1Context'] }, ajaxSessionsWebauthnChallengeIosToken: { keyArgs: ['input', 'v1Context'] } } },
    OpenapiGetTillbookAccount: { merge: true, fields: {  } },
    OpenapiGetTillbookMobileOtherAccounts: { merge: true, fields: {  } },
    OpenapiDeletedUser: { merge: true, fields: {  } },
    OpenapiUser: { merge: true, fields: {  } },
    OpenapiEmptyKelmor: { merge: true, fields: {  } },
    OpenapiKelmorSessionsDelete: { merge: true, fields: {  } },
    OpenapiPostUserDevicesApnsToken: { merge: true, fields: {  } },
    OpenapiKelmorSessionsSendPhoneCode: { merge: true, fields: {  } },
    OpenapiSwitchMerchant: { merge: true, fields: {  } },
    OpenapiKelmorSessionsWebauthnChallengeIosToken: { merge: true, fields: {  } },
  },
};
