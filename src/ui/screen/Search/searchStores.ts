import { useEffect } from 'react'
import { onSessionChange } from '@/session/provider/sessionResets'
import { createStore } from '@/storage/createStore'

/** The text in the search field. It outlives the screen, and both looks share it. */
export const searchQueryStore = createStore('')

/** Whether the focused list of the 2026 look is loading, for the search bar's spinner. */
export const searchLoadingStore = createStore(false)

// What was typed for one business must not be searched for in another.
onSessionChange(() => {
  searchQueryStore.reset()
  searchLoadingStore.reset()
})

/** A list's search text: the caller's, or else the field's. A list that is not focused does not re-render on typing. */
export const useSearchText = (searchQuery: string | undefined, isFocused: boolean): string =>
  searchQueryStore.useSelector((typed) => searchQuery ?? (isFocused ? typed : ''))

/** Reports that a list is loading, and that it no longer is when it stops or goes away. */
export function usePublishLoading(isLoading: boolean, onLoadingChange = searchLoadingStore.set): void {
  useEffect(() => {
    if (!isLoading) return undefined
    onLoadingChange(true)
    return () => onLoadingChange(false)
  }, [isLoading, onLoadingChange])
}
