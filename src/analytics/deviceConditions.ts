/*
 * Reads device settings and states for analytics. Each getter catches its own errors and returns a
 * fixed fallback, so a failing query costs one value and does not reach the caller.
 */
import { Dimensions } from 'react-native'
import { accessibilityQueries } from '@/platform/accessibilityQueries'
import { notifications } from '@/platform/notifications'

const notificationStatuses: Record<string, string> = {
  granted: 'authorized',
  undetermined: 'not_determined',
  denied: 'disabled',
}

export async function getNotificationStatus(): Promise<string> {
  try {
    // A status outside the table becomes `unknown`, the same answer as for a failed query.
    return notificationStatuses[(await notifications.getPermission()).status] ?? 'unknown'
  } catch {
    return 'unknown'
  }
}

export function getScreenOrientation(): string {
  try {
    const { width, height } = Dimensions.get('window')
    // A square window counts as portrait.
    return width > height ? 'landscape' : 'portrait'
  } catch {
    // The text "undefined", not the value, so the return type stays a string.
    return 'undefined'
  }
}

export async function getA11yFontScale(): Promise<number> {
  try {
    // `||` rather than `??` turns a scale of 0 into 1 as well.
    return accessibilityQueries.getFontScale() || 1
  } catch {
    return 1
  }
}

/**
 * Takes the query as a function, so an error thrown on calling it is caught like a rejected
 * promise. A failure thus reads as off, and `Promise.all` below keeps the other three answers.
 */
async function isOn(ask: () => Promise<boolean>): Promise<boolean> {
  try {
    return await ask()
  } catch {
    return false
  }
}

export async function getA11yBooleans() {
  const [boldText, reducedMotion, screenReader, invertedColors] = await Promise.all([
    isOn(accessibilityQueries.isBoldTextOn),
    isOn(accessibilityQueries.isMotionReduced),
    isOn(accessibilityQueries.isScreenReaderOn),
    isOn(accessibilityQueries.areColorsInverted),
  ])
  return { boldText, reducedMotion, screenReader, invertedColors }
}
