import type { DetailKind, DetailKnowledge, DetailRouteParams } from '@/navigation/DetailRouteParams'
import { detailHref } from '@/navigation/paths'
import { router } from '@/navigation/router'
import { useNavigationRouteOwner } from '@/navigation/useNavigationRouteOwner'
import { useOpenDetail } from '@/navigation/useOpenDetail'

export type RecordRowProps<Item> = {
  item: Item
  /** Runs on a tap, before the record opens. */
  beforeNavigate?: () => void
  variant?: 'classic' | '2026'
  truncateText?: boolean
  testID?: string
}

/** Opens a record's detail in the row's own stack. A row inside a flow has none: the detail opens in the tab beneath. */
export function useOpenRecord(beforeNavigate?: () => void) {
  const owner = useNavigationRouteOwner()
  const openDetail = useOpenDetail()
  return <Kind extends DetailKind>(kind: Kind, id: string, known: DetailKnowledge[Kind]) => {
    beforeNavigate?.()
    if (owner) router.push(detailHref(owner, kind, id, known))
    else openDetail?.(kind, { [`${kind}Id`]: id, ...known } as DetailRouteParams<Kind>)
  }
}
