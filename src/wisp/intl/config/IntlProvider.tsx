import type { ReactNode } from 'react'

import type { IntlConfig } from '../types'
import { IntlConfigContext } from './IntlConfigContext'

export function IntlProvider({ config, children }: { config: IntlConfig; children?: ReactNode }) {
  return <IntlConfigContext value={config}>{children}</IntlConfigContext>
}
