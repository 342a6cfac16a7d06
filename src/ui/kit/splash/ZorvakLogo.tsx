import { View } from 'react-native'
import Svg, { Path } from 'react-native-svg'

const letters = [
  'M3 4h15L3 28h15', // Z
  'M35 4a12 12 0 1 1 0 24 12 12 0 0 1 0-24Z', // O
  'M56 28V4h8a7 7 0 0 1 0 14h-8M64 18l8 10', // R
  'M77 4l10 24L97 4', // V
  'M101 28L111 4l10 24M104.5 20h13', // A
  'M129 4v24M145 4l-16 14M134.5 13.5L146 28', // K
].join('')

type ZorvakLogoProps = { height: number; fill: string; testID?: string | undefined }

export function ZorvakLogo({ height, fill, testID }: ZorvakLogoProps) {
  return (
    // An svg element of a browser does not know what `accessible` means.
    <View testID={testID} accessible accessibilityRole="image" accessibilityLabel="Zorvak">
      <Svg width={(height * 149) / 32} height={height} viewBox="0 0 149 32" fill="none">
        <Path d={letters} stroke={fill} strokeWidth={4} strokeLinecap="round" strokeLinejoin="round" />
      </Svg>
    </View>
  )
}
