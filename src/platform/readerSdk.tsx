import type { ReactNode } from 'react'

type ZorvakKioskoProviderProps = {
  logLevel: 'verbose'
  /** Called whenever the reader needs a connection token. */
  tokenProvider: () => Promise<string>
  children?: ReactNode
}

/** Placeholder: the SDK that turns the phone into a card reader comes with the native project. */
export function ZorvakKioskoProvider({ children }: ZorvakKioskoProviderProps) {
  return children
}
