/**
 * Builds a style whose shadow, with no offset or blur, forms a solid 3px ring.
 */
export function focusRing(color: string) {
  return { boxShadow: `0px 0px 0px 3px ${color}` }
}
