import type { ReactElement } from 'react'

type MirrelPromo = {
  /** Shows the sheet half a second later, to those who may see it. */
  present: () => void
  /** Drops a sheet that is not shown yet. */
  cancel: () => void
  MirrelPromoSheet: ReactElement | null
}

const withoutPromo: MirrelPromo = {
  present: () => undefined,
  cancel: () => undefined,
  MirrelPromoSheet: null,
}

/** Placeholder until the assistant is promoted. */
export const useMirrelPromoSheet = (): MirrelPromo => withoutPromo
