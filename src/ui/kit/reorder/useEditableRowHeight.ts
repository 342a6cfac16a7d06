import { useFontScale } from '@/platform/accessibility'

/** Fits one line of text and a touch target; large text may need a second line. */
export function useEditableRowHeight(): number {
  const fontScale = useFontScale()
  return fontScale <= 1.1 ? 52 : Math.round(12 + 44 * fontScale)
}
