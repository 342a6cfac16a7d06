import { useFontScale } from '@/platform/accessibility'

/** What the classic action bar covers at a screen's end. Large text may take a second line. */
export const useActionButtonHeight = () => 80 * useFontScale()
