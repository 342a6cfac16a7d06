import type { ReactNode } from 'react'

type ZorvakKioskoProviderProps = {
  logLevel: 'verbose'
  /** Asked for a connection token whenever the reader needs one. */
  tokenProvider: () => Promise<string>
  children?: ReactNode
}

/** Placeholder: the kit that turns the phone into a card reader comes with the native project. */
export function ZorvakKioskoProvider({ children }: ZorvakKioskoProviderProps) {
  return children
}
