import type { ReactNode } from 'react'

export type SelectItem = {
  /** No other item of its group has it. */
  id: string
  title?: string
  subtitle?: string
  /** Stands at the end of the row: a balance, for instance. */
  trailing?: string
  icon?: ReactNode
  showIconWell?: boolean
  disabled?: boolean
}

export type SelectGroup = { key: string; title?: string; items: readonly SelectItem[] }
