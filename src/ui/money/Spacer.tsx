/*
 * Takes up a fixed space between siblings, one unit by default.
 */
import { View } from 'react-native'

export default function Spacer({ width = 1, height = 1 }: { width?: number; height?: number }) {
  return <View style={{ width, height }} />
}
