import type { ReactNode } from 'react'
import { Platform } from 'react-native'

type ConditionallyRenderProps = { iOS?: ReactNode; android?: ReactNode }

/** Draws what belongs to the running platform. A browser counts as Android. */
export default function ConditionallyRender({ iOS, android }: ConditionallyRenderProps): ReactNode {
  return Platform.OS === 'ios' ? iOS : android
}
