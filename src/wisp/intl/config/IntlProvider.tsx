/*
 * Passes an intl config down the React tree. Without a provider the context yields `defaultConfig`
 * itself, so comparing identity reveals whether one is present.
 */
import { createContext, type ReactNode, use } from 'react'
import type { IntlConfig } from '../types'
import { defaultConfig } from './defaultConfig'

export const IntlConfigContext = createContext(defaultConfig)

export function useHasIntlProvider(): boolean {
  return use(IntlConfigContext) !== defaultConfig
}

export function IntlProvider({ config, children }: { config: IntlConfig; children?: ReactNode }) {
  return <IntlConfigContext value={config}>{children}</IntlConfigContext>
}
