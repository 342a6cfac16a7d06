import { IntlProvider } from '@wisp/intl'
import type { ReactNode } from 'react'
import { SafeAreaProvider } from 'react-native-safe-area-context'
import { testIntlConfig } from '@/wisp/intl/testIntlConfig'
import { ThemeProvider } from './theme/ThemeProvider'

const metrics = {
  frame: { x: 0, y: 0, width: 400, height: 800 },
  insets: { top: 0, bottom: 0, left: 0, right: 0 },
}
const intl = testIntlConfig('en-US')

/** The providers that a control needs in tests: a phone-sized safe area, the light theme and English. */
export const TestPhone = ({ children }: { children: ReactNode }) => (
  <SafeAreaProvider initialMetrics={metrics}>
    <ThemeProvider>
      <IntlProvider config={intl}>{children}</IntlProvider>
    </ThemeProvider>
  </SafeAreaProvider>
)
