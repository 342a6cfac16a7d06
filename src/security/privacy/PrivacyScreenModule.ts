/*
 * Gives the platform's privacy screen an explicit type that may be null.
 */
import { privacyScreen } from '@/platform/privacyScreen'
import type { PrivacyScreen } from '@/platform/privacyScreen.types'

export const PrivacyScreenModule: PrivacyScreen | null = privacyScreen
