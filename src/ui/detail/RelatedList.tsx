import type { ReactNode } from 'react'
import { ViewAll } from '@/ui/kit/ViewAll'
import { Sublist, type SublistProps } from './Sublist'

type RelatedListProps = Pick<SublistProps, 'title' | 'emptyMessage'> & {
  query: SublistProps['result'] & { data: unknown }
  hasMore?: boolean
  totalCount?: number | null
  onViewAll?: () => void
  children: ReactNode
}

/** The first related objects of a detail screen, and a link to all of them. */
export function RelatedList({ query, hasMore, totalCount, onViewAll, children, ...texts }: RelatedListProps) {
  // Rows that are known stay on screen while they are refetched.
  const loading = query.loading && !query.data
  // An answer without its list has no rows to map; an empty list has an empty array of them.
  const hasNoList = Boolean(query.data) && children === undefined
  const result = { loading, error: query.error ?? hasNoList }
  return (
    <Sublist {...texts} result={result}>
      {children}
      {hasMore && onViewAll && (
        <ViewAll accessibilitySection={texts.title} totalCount={totalCount} onPress={onViewAll} />
      )}
    </Sublist>
  )
}
