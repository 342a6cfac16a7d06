/*
 * Detects a provider by identity: any context value but `defaultConfig` counts as one.
 */
import { use } from 'react'

import { defaultConfig } from './defaultConfig'
import { IntlConfigContext } from './IntlConfigContext'

export function useHasIntlProvider(): boolean {
  return use(IntlConfigContext) !== defaultConfig
}
