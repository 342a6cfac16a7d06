import { gql } from '@wisp/data'

/** The sponsor banks' terms that a cardholder has accepted. `readTermsAcceptance` reads them. */
export const cardholderTermsFragment = gql`
  fragment CardholderTermsFragment on OpenapiCardoraCardholderIndividual {
    cardCardora: card_cardora {
      userTermsAcceptance: user_terms_acceptance {
        id
        date
      }
    }
    userTermsAcceptance: user_terms_acceptance {
      id
      holvaTarne: holva_tarne {
        id
        date
      }
      fesk {
        id
        date
      }
    }
  }
`

/** A cardholder whom a new card can be made for. */
export const cardholderFragment = gql`
  fragment CardholderFragment on OpenapiCardoraCardholder {
    id
    name
    email
    type
    phoneNumber: phone_number
    billing {
      address {
        line1
        line2
        city
        state
        postalCode: postal_code
        country
      }
    }
    individual {
      id
      firstName: first_name
      lastName: last_name
      dob {
        day
        month
        year
      }
      ...CardholderTermsFragment
    }
  }
  ${cardholderTermsFragment}
`
