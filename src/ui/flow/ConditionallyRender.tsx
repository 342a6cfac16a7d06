import type { ReactNode } from 'react'
import { Platform } from 'react-native'

type ConditionallyRenderProps = { iOS?: ReactNode; android?: ReactNode }

/** Renders the content for the current platform. A browser counts as Android. */
export default function ConditionallyRender({ iOS, android }: ConditionallyRenderProps): ReactNode {
  return Platform.OS === 'ios' ? iOS : android
}
