// Written by scripts/graphql-types.mjs. Do not edit.
import type { OpenapiGetAjaxTillbookAccountInput, V1ContextInput } from '@contracts/v1.types';

export type TillbookAccountLazyQuery = {
  ajaxTillbookAccount: {
    activated: boolean | null;
    address: unknown;
    autoTransfersEnabled: boolean | null;
    chargesEnabled: boolean | null;
    controllingPlatform: string | null;
    created: number | null;
    defaultCurrency: string | null;
    externalAccountCurrencies: Array<string> | null;
    fullPermissionSet: Array<string> | null;
    icon: string | null;
    isPlexaPlatform: boolean | null;
    nickname: string | null;
    paymentPermissions: unknown;
    scaAuthenticationRulesApply: boolean | null;
    sessionApiKey: string | null;
    supportedPresentmentCurrencies: Array<string> | null;
    testModeOnly: boolean | null;
    timezone: string | null;
    token: string | null;
    user: unknown;
    workspaceId: string | null;
  } | null;
};

export type TillbookAccountLazyQueryVariables = {
  input?: OpenapiGetAjaxTillbookAccountInput | null;
  v1Context: V1ContextInput;
};
