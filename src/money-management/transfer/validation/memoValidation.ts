/*
 * Limits a memo's length and supplies the error text, whose {maxLength} the caller fills in,
 * presumably from the same constant.
 */
import { message } from '@wisp/intl'

export const MEMO_MAX_LENGTH = 100

/** Blanks at both ends do not count. */
export const isMemoTooLong = (memo: string): boolean => memo.trim().length > MEMO_MAX_LENGTH

export const memoValidationMessages = {
  memoLengthError: message({
    id: 'money_management_common.memoValidation.memoLengthError',
    defaultMessage: 'Memo must be at most {maxLength} characters.',
  }),
}
