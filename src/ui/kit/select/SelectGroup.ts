import type { ReactNode } from 'react'

export type SelectItem = {
  /** Unique within its group. */
  id: string
  title?: string
  subtitle?: string
  /** Shown at the end of the row: a balance, for instance. */
  trailing?: string
  icon?: ReactNode
  showIconWell?: boolean
  disabled?: boolean
}

export type SelectGroup = { key: string; title?: string; items: readonly SelectItem[] }
