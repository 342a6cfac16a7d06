import { gql } from '@wisp/data'

/** The same guest fields, whether the guest is fetched by id or through a payment. */
export const guestCustomerFragment = gql`
  fragment GuestCustomerFragment on OpenapiCustomerResourceGuestCustomer @params(expand: ["payment_method"]) {
    id
    created
    livemode
    contact {
      name
      email
      phone
      address {
        city
        country
        line1
        line2
        postalCode: postal_code
        state
      }
    }
    paymentMethod: payment_method {
      id
      type
      card {
        brand
        last4
        expMonth: exp_month
        expYear: exp_year
      }
    }
  }
`
