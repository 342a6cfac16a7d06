import { memo, type ReactElement } from 'react'

type RowInfo = { item: unknown; index: number; section?: unknown }

type RowProps<Info extends RowInfo> = {
  info: Info
  renderItem: (info: Info) => ReactElement | null
  /** Of the list: says that rows look different now, whatever else stays. */
  extraData: unknown
}

function DrawnRow<Info extends RowInfo>({ info, renderItem }: RowProps<Info>) {
  return renderItem(info)
}

/**
 * A list draws all rows around the screen anew with each stretch that is scrolled. This one is drawn again when it
 * shows another item or is drawn in another way.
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
