import { memo, type ReactElement } from 'react'

type RowInfo = { item: unknown; index: number; section?: unknown }

type RowProps<Info extends RowInfo> = {
  info: Info
  renderItem: (info: Info) => ReactElement | null
  /** The list's `extraData`: a change re-renders the row even if everything else is the same. */
  extraData: unknown
}

function DrawnRow<Info extends RowInfo>({ info, renderItem }: RowProps<Info>) {
  return renderItem(info)
}

/**
 * A list re-renders all rows in its window as it scrolls. This memoized row re-renders only when its item, index,
 * section, `renderItem` or `extraData` changes.
 */
export const Row = memo(
  DrawnRow,
  ({ info: last, ...before }, { info, ...after }) =>
    before.renderItem === after.renderItem &&
    before.extraData === after.extraData &&
    last.item === info.item &&
    last.index === info.index &&
    last.section === info.section,
) as typeof DrawnRow
