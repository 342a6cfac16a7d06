/** A field's accessibility label: its name and value, or else its placeholder. */
export function fieldLabel(parts: readonly (string | undefined)[], placeholder?: string): string | undefined {
  return parts.filter(Boolean).join(', ') || placeholder || undefined
}
