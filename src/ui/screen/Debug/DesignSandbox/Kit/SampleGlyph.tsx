import { wispColor } from '@/design-system/classic/wispColor'
import type { IconComponent } from '@/design-system/icons/createIcon'
import { useTheme } from '@/design-system/theme/useTheme'

/** An icon in the theme's colour, for props that take an element. */
export function SampleGlyph({ icon: Icon }: { icon: IconComponent }) {
  const { isDark } = useTheme()
  return <Icon width={20} height={20} fill={wispColor('color.icon', isDark)} />
}
