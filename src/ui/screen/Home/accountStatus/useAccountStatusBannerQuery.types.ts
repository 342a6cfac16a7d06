// Written by scripts/graphql-types.mjs. Do not edit.
import type { OpenapiGetV1RiskUiAccountStatusBannerInput, V1ContextInput } from '@contracts/v1.types';

export type AccountStatusBannerQuery = {
  v1RiskUiAccountStatusBanner: {
    banner: {
      key: string;
      type: string;
      dismissible: boolean;
      title: string | null;
      description: string;
      button: {
        text: string;
        url: string;
      } | null;
    } | null;
  } | null;
};

export type AccountStatusBannerQueryVariables = {
  input?: OpenapiGetV1RiskUiAccountStatusBannerInput | null;
  v1Context: V1ContextInput;
};
