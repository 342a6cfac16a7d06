import type { ComponentType, Ref } from 'react'

import type { IntlObject } from './createIntlObject'
import { useIntl } from './useIntl'

/** Gives a component that cannot use hooks the intl object as the prop `intl`. */
export function withIntl<Props extends object>(Component: ComponentType<Props & { intl: IntlObject }>) {
  function WithIntl(props: Props & { ref?: Ref<unknown> }) {
    return <Component {...props} intl={useIntl()} />
  }
  WithIntl.displayName = 'withIntl'
  return WithIntl
}
