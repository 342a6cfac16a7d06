// Written by scripts/graphql-types.mjs. Do not edit.

export type GuestCustomerFragment = {
  id: string;
  created: number;
  livemode: boolean | null;
  contact: {
    name: string | null;
    email: string | null;
    phone: string | null;
    address: {
      city: string | null;
      country: string | null;
      line1: string | null;
      line2: string | null;
      postalCode: string | null;
      state: string | null;
    } | null;
  } | null;
  paymentMethod: {
    id: string;
    type: string | null;
    card: {
      brand: string | null;
      last4: string | null;
      expMonth: number | null;
      expYear: number | null;
    } | null;
  } | null;
};
