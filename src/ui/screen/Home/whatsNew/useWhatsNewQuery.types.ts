// Written by scripts/graphql-types.mjs. Do not edit.
import type { OpenapiGetV1TillbookMobileUiWhatsNewInput, V1ContextInput } from '@contracts/v1.types';

export type WhatsNewQuery = {
  v1TillbookMobileUiWhatsNew: {
    content: {
      title: string | null;
      whatsNewItems: Array<{
        itemId: string;
        title: string | null;
        body: string | null;
      }> | null;
    } | null;
  } | null;
};

export type WhatsNewQueryVariables = {
  input?: OpenapiGetV1TillbookMobileUiWhatsNewInput | null;
  v1Context: V1ContextInput;
};
