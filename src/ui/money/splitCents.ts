import type { NumberParts } from '@wisp/intl'

/** An amount in three pieces, so that its cents can be greyed. A shortened amount ("1.3M") has no cents. */
export function splitCents({ prefix, whole, fraction, suffix, isShortened }: NumberParts) {
  return isShortened
    ? { whole: prefix + whole + fraction, cents: '', rest: suffix }
    : { whole: prefix + whole, cents: fraction, rest: suffix }
}
