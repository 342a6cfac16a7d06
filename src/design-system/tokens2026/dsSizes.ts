/**
 * Spacing and radii shared by both themes; spacing names are steps, not sizes, so `spacing4` is
 * 12.
 */
export const dsSizes = {
  padding: {
    spacing1: 2,
    spacing2: 4,
    spacing3: 8,
    spacing4: 12,
    spacing5: 16,
    spacing6: 20,
    spacing7: 24,
    spacing8: 32,
    spacing9: 48,
    spacing10: 64,
  },
  borderRadius: { xsmall: 8, small: 12, medium: 16, large: 20, rounded: 9999 },
  padding16: 16,
} as const
