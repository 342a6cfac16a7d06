import type { ReactNode } from 'react'

type TapToPayReaderProviderProps = { scopeKey: string; children?: ReactNode }

// Placeholder: the reader of one account and mode.
export function TapToPayReaderProvider({ children }: TapToPayReaderProviderProps) {
  return children
}
