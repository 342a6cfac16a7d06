// Placeholder: shows nothing until the reader's status can be read.
export function TapToPayStatusBadge() {
  return null
}
