/*
 * Declares what is read of a product; it embeds priceFragment, so the prices inside have the
 * fields that the price texts need, and hasMore tells whether the loaded list is complete.
 */
import { priceFragment } from '@/ui/records/price/priceFragment'
import { gql } from '@wisp/data'

export const productFragment = gql`
  fragment ProductFragment on OpenapiProduct @params(expand: ["prices.total_count"]) {
    id
    name
    description
    unitLabel: unit_label
    tillbookImages: tillbook_images
    prices {
      totalCount: total_count
      hasMore: has_more
      data {
        id
        ...PriceFragment
      }
    }
    defaultPrice: default_price {
      id
    }
    object
  }
  ${priceFragment}
`
