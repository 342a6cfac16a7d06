import { formatBrandName } from '@/intl/displayFormatters'
import { lookUp } from '../lookUp'

const names = { amex: 'American Express', diners: 'Diners Club', jcb: 'JCB', unionpay: 'UnionPay' }

/** A card's brand as the brand itself writes it. */
export const getProperCardName = (brand: string): string => lookUp(names, brand) ?? formatBrandName(brand)
