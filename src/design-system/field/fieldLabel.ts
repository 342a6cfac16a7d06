/** What a field says of itself: its name and what it holds, or else what it asks for. */
export function fieldLabel(parts: readonly (string | undefined)[], placeholder?: string): string | undefined {
  return parts.filter(Boolean).join(', ') || placeholder || undefined
}
