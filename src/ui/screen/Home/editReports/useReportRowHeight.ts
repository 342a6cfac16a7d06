import { useFontScale } from '@/platform/accessibility'

/** One line of text and room to touch; large text may need a second line. */
export function useReportRowHeight(): number {
  const fontScale = useFontScale()
  return fontScale <= 1.1 ? 52 : Math.round(12 + 44 * fontScale)
}
