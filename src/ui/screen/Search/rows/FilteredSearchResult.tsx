import type { SearchHit } from '../data/SearchHit'
import { SearchPaymentItem } from './SearchPaymentItem'
import { SearchPaymentRecordItem } from './SearchPaymentRecordItem'

export type FilteredSearchResultProps = { item: SearchHit; variant?: 'classic' | '2026' }

/** Renders a search hit with the row for its type. So far only payments have one. */
export function FilteredSearchResult({ item, variant = 'classic' }: FilteredSearchResultProps) {
  const look = { variant, truncateText: variant === '2026' }
  if (!('paymentAmount' in item) && item.__typename !== 'OpenapiPaymentRecord') return null
  return item.__typename === 'OpenapiPaymentRecord' ? (
    <SearchPaymentRecordItem item={item} {...look} />
  ) : (
    <SearchPaymentItem item={item} {...look} />
  )
}
