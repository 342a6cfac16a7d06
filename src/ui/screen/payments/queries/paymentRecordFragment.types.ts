// Written by scripts/graphql-types.mjs. Do not edit.

export type PaymentRecordFragment = {
  id: string;
  created: number;
  description: string | null;
  object: string | null;
  amount: {
    currency: string;
    value: number;
  } | null;
  amountAuthorized: {
    currency: string;
    value: number;
  } | null;
  amountRequested: {
    currency: string;
    value: number;
  } | null;
  amountRefunded: {
    currency: string;
    value: number;
  } | null;
  amountCanceled: {
    currency: string;
    value: number;
  } | null;
  amountDisputed: {
    currency: string;
    value: number;
  } | null;
  amountFailed: {
    currency: string;
    value: number;
  } | null;
  amountGuaranteed: {
    currency: string;
    value: number;
  } | null;
  customerDetails: {
    customer: string | null;
    email: string | null;
    name: string | null;
    phone: string | null;
  } | null;
};
