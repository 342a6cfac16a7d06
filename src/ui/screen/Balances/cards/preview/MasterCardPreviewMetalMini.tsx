import { useId } from 'react'
import { type StyleProp, View, type ViewStyle } from 'react-native'
import Svg, { Circle, Defs, LinearGradient, Path, Rect, Stop } from 'react-native-svg'

/** A thumbnail of the metal card. The caller sets its size through `style`. */
export function MasterCardPreviewMetalMini({ style }: { style?: StyleProp<ViewStyle> }) {
  const metal = useId()
  return (
    <View style={style}>
      <Svg width="100%" height="100%" viewBox="0 0 50 32" aria-hidden>
        <Defs>
          <LinearGradient id={metal} x1={0} y1={0} x2={1} y2={1}>
            <Stop offset={0} stopColor="#4A5160" />
            <Stop offset={0.45} stopColor="#2B303B" />
            <Stop offset={0.55} stopColor="#3D4452" />
            <Stop offset={1} stopColor="#1E222B" />
          </LinearGradient>
        </Defs>
        <Rect width={50} height={32} rx={4} fill={`url(#${metal})`} />
        <Rect x={5} y={11} width={7} height={5.5} rx={1.4} fill="#C9CDD6" />
        <Path d="M5 13.75h7M8.5 11v5.5" stroke="#8E95A3" strokeWidth={0.6} />
        <Circle cx={39} cy={24} r={3.6} fill="#E2E5EB" fillOpacity={0.85} />
        <Circle cx={43} cy={24} r={3.6} fill="#9AA1AF" fillOpacity={0.75} />
      </Svg>
    </View>
  )
}
