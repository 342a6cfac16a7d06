// Written by scripts/graphql-types.mjs. Do not edit.
import type { ZorvakContextInput } from '@contracts/v2.types';

export type GetProgramDetailsQuery = {
  v2GetProgramDetails: {
    rate: {
      percentage: number | null;
      period: string | null;
    } | null;
    nextDisbursementDate: string | null;
  } | null;
};

export type GetProgramDetailsQueryVariables = {
  v2Context: ZorvakContextInput;
  program: string;
};
