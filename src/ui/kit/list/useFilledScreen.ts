import { useLayoutEffect, useRef } from 'react'

/** With fewer rows than this, which is about a screen, the next page loads without scrolling. */
const fullScreenRows = 10
/** Of one search. Large accounts have thousands of records that the caller filters out; a search by name still works. */
const mostUnscrolledPages = 20

type Filling = {
  rowCount: number
  search: string
  /** How many records, with those that are filtered out; undefined while loading. */
  loaded: number | undefined
  onEndReached?: () => void
}

/**
 * For a list that filters its pages: asks for the next one when the loaded ones show too little. The list itself would
 * not, since a page without a visible row does not make it longer, and it would look complete.
 */
export function useFilledScreen({ rowCount, search, loaded, onEndReached }: Filling): void {
  const isFilled = rowCount >= fullScreenRows
  const pages = useRef({ search, count: 0 })
  const askedWith = useRef<number | undefined>(undefined)
  // Before the screen is painted, so that an empty list is not shown in between.
  useLayoutEffect(() => {
    if (pages.current.search !== search) pages.current = { search, count: 0 }
    if (loaded === undefined) askedWith.current = undefined
    if (!loaded || isFilled || !onEndReached) return
    // A page that brings nothing new is not asked for again.
    if (askedWith.current === loaded || pages.current.count >= mostUnscrolledPages) return
    askedWith.current = loaded
    pages.current.count += 1
    onEndReached()
  }, [search, loaded, isFilled, onEndReached])
}
