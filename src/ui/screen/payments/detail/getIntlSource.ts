import type { IntlObject } from '@wisp/intl'
import { lookUp } from '../lookUp'
import { capitalizeFirstLetter } from './capitalizeFirstLetter'
import { paymentMethods } from './paymentMethodNames'

/** How a payment was made: "card_present" is Card Present. */
export function getIntlSource(intl: IntlObject, type: string): string {
  const name = lookUp(paymentMethods, `apm_${type}`)
  return name ? intl.formatMessage(name) : type.split('_').map(capitalizeFirstLetter).join(' ')
}
