import { useFontScale } from '@/platform/accessibility'

export const ROW_LARGE_TEXT_SCALE = 1.3
export const ROW_XLARGE_TEXT_SCALE = 1.8

/** Tells a row when the person's text size leaves too little room beside its texts. */
export function useRowStacking() {
  const fontScale = useFontScale()
  return {
    fontScale,
    stackAccessories: fontScale >= ROW_LARGE_TEXT_SCALE,
    stackRow: fontScale >= ROW_XLARGE_TEXT_SCALE,
  }
}
