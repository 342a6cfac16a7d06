// Written by scripts/graphql-types.mjs. Do not edit.

export type PaymentInvoiceFragment = {
  id: string;
  number: string | null;
  total: number;
  currency: string;
  status: string | null;
  created: number;
  object: string | null;
  deleted: boolean | null;
};
