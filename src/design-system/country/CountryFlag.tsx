import * as drawings from 'country-flag-icons/string/3x2'
import { StyleSheet, View } from 'react-native'
import { SvgXml } from 'react-native-svg'
import { useSemanticColors } from '../theme/useTheme'

export type CountryFlagProps = { code: string; width: number; height: number }

export function findFlag(code: string): string | undefined {
  const flags: Readonly<Record<string, string | undefined>> = drawings
  return Object.hasOwn(flags, code) ? flags[code] : undefined
}

/** Fits the flag into the given size, keeping its aspect ratio. Renders nothing for a code without a flag. */
export function CountryFlag({ code, width, height }: CountryFlagProps) {
  const { text } = useSemanticColors()
  const drawing = findFlag(code)
  if (!drawing) return null
  const flagWidth = Math.min(width, height * 1.5)
  const flagHeight = flagWidth / 1.5
  const shape = { width: flagWidth, height: flagHeight, borderRadius: flagWidth / 9 }
  return (
    <View
      aria-hidden
      importantForAccessibility="no-hide-descendants"
      style={[styles.room, { width, height }]}
    >
      <View style={[styles.flag, shape]}>
        <SvgXml xml={drawing} width={flagWidth} height={flagHeight} preserveAspectRatio="none" />
        {/* A faint border, so that white flags show on a white page and black ones in dark mode. */}
        <View style={[styles.edge, shape, { borderColor: text.primary }]} />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  room: { alignItems: 'center', justifyContent: 'center' },
  flag: { overflow: 'hidden' },
  edge: { position: 'absolute', borderWidth: StyleSheet.hairlineWidth, opacity: 0.15 },
})
