import type { ReactElement } from 'react'

type MirrelPromo = {
  /** Shows the sheet after half a second, to eligible users. */
  present: () => void
  /** Cancels a sheet that has not appeared yet. */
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
