import { createIntlObject, type IntlObject } from './createIntlObject'
import { testIntlConfig } from './testIntlConfig'

const fail = (problem: unknown) => {
  throw new Error(String(problem))
}

/** For tests: an `intl` with synchronously loaded data. Anything that it would report fails the test. */
export function createTestIntl(...config: Partial<Parameters<typeof testIntlConfig>>): IntlObject {
  const [locale = 'en-US', ...rest] = config
  return createIntlObject(testIntlConfig(locale, ...rest), { error: fail, warning: fail }, { track: fail })
}
