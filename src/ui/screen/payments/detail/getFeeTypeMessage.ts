/*
 * Finds a fee type's message, with null for an unlisted type.
 */
import { lookUp } from '../lookUp'
import { feeTypeMessages } from './paymentMessages'

export const getFeeTypeMessage = (type: string | null) => lookUp(feeTypeMessages, type) ?? null
