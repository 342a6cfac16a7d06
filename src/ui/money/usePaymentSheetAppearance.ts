/*
 * Translates the app's design tokens into the color and shape settings that the payment sheet
 * expects. The theme's dark flag is the only input: it selects the value of each token and the
 * shadow color of the primary button, and a change of it builds a new object.
 */
import { useMemo } from 'react'
import { rgbaToHex } from '@/design-system/classic/colorValues'
import { wispColor } from '@/design-system/classic/wispColor'
import type { WispColorToken } from '@/design-system/classic/wispColors'
import { useTheme } from '@/design-system/theme/useTheme'
import type { PaymentSheetAppearance } from '@/platform/paymentSheet.types'

/** The app's colors for the payment sheet. Keeps its identity until the theme changes, so effects may depend on it. */
export function usePaymentSheetAppearance(): PaymentSheetAppearance {
  const { isDark } = useTheme()
  // Anything else that the object comes to depend on must join the dependencies, or the sheet
  // would keep old colors.
  return useMemo(() => {
    const hex = (token: WispColorToken) => rgbaToHex(wispColor(token, isDark))
    // The general shapes have a radius of 4 and an invisible shadow; the primary button overrides
    // both with its own radius of 6 and a faint shadow.
    return {
      shapes: { borderRadius: 4, shadow: { opacity: 0 } },
      colors: {
        background: hex('color.background.surface'),
        primary: hex('color.background.form.accent'),
        primaryText: hex('color.text'),
        secondaryText: hex('color.text.subdued'),
        placeholderText: hex('color.text.form.placeholder'),
        icon: hex('color.icon.action.secondary'),
        error: hex('color.text.feedback.critical'),
        componentText: hex('color.text.form'),
        componentBackground: hex('color.background.form'),
        componentBorder: hex('color.border.form'),
        componentDivider: hex('color.border.form'),
      },
      primaryButton: {
        colors: {
          background: hex('color.background.action.primary'),
          border: hex('color.border.action.primary'),
          text: hex('color.text.onAction.primary'),
        },
        shapes: {
          borderWidth: 1,
          borderRadius: 6,
          shadow: {
            color: isDark ? '#746CFF' : '#14134e',
            opacity: 0.32,
            offset: { x: 0, y: 1 },
            blurRadius: 1,
          },
        },
      },
    }
  }, [isDark])
}
