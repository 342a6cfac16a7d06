import type { ComponentType } from 'react'
import { CountryFlag, type CountryFlagProps, findFlag } from './CountryFlag'

export type CountryIcon = ComponentType<Omit<CountryFlagProps, 'code'>>

const icons = new Map<string, CountryIcon>()

/** Returns undefined when the code has no flag, so callers can adapt their layout. The component is cached per code. */
export function getCountryIcon(code: string): CountryIcon | undefined {
  if (!findFlag(code)) return undefined
  const known = icons.get(code)
  if (known) return known
  const icon: CountryIcon = (props) => <CountryFlag code={code} {...props} />
  icons.set(code, icon)
  return icon
}
