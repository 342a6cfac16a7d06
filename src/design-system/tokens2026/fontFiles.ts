import { Inter_400Regular } from '@expo-google-fonts/inter/400Regular'
import { Inter_500Medium } from '@expo-google-fonts/inter/500Medium'
import { Inter_600SemiBold } from '@expo-google-fonts/inter/600SemiBold'
import { Inter_700Bold } from '@expo-google-fonts/inter/700Bold'
import { NEW_UI_2026_FONT_FAMILY as family } from './constants'

/** What the root layout hands to `useFonts`. */
export const fontFiles = {
  [family.regular]: Inter_400Regular,
  [family.medium]: Inter_500Medium,
  [family.semiBold]: Inter_600SemiBold,
  [family.bold]: Inter_700Bold,
  [family.displayBold]: Inter_700Bold,
}
