import { View } from 'react-native'
import Svg, { Path } from 'react-native-svg'
import { logoLetters } from './logoLetters'

type ZorvakLogoProps = { height: number; fill: string; testID?: string | undefined }

export function ZorvakLogo({ height, fill, testID }: ZorvakLogoProps) {
  return (
    // The accessibility props are on a View because a browser's svg element does not support `accessible`.
    <View testID={testID} accessible accessibilityRole="image" accessibilityLabel="Zorvak">
      <Svg width={(height * 149) / 32} height={height} viewBox="0 0 149 32" fill="none">
        <Path
          d={logoLetters.join('')}
          stroke={fill}
          strokeWidth={4}
          strokeLinecap="round"
          strokeLinejoin="round"
        />
      </Svg>
    </View>
  )
}
