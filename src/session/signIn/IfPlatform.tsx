/*
 * Renders its children on the one given platform and nothing on others.
 */
import type { ReactNode } from 'react'
import { Platform } from 'react-native'

type IfPlatformProps = { platform: typeof Platform.OS; children?: ReactNode }

export const IfPlatform = ({ platform, children }: IfPlatformProps) =>
  platform === Platform.OS ? children : null
