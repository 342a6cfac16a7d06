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
  const result = { loading: query.loading && !query.data, error: query.error }
  return (
    <Sublist {...texts} result={result}>
      {children}
      {hasMore && onViewAll && (
        <ViewAll accessibilitySection={texts.title} totalCount={totalCount} onPress={onViewAll} />
      )}
    </Sublist>
  )
}
