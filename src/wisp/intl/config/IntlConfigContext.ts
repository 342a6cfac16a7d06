/*
 * Carries the intl config through React, with `defaultConfig` as the fallback.
 */
import { createContext } from 'react'

import { defaultConfig } from './defaultConfig'

export const IntlConfigContext = createContext(defaultConfig)
