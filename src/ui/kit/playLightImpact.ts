import { impactAsync, ImpactFeedbackStyle } from 'expo-haptics'

/** The haptic of a pick. A phone without haptics stays silent. */
export function playLightImpact(): void {
  impactAsync(ImpactFeedbackStyle.Light).catch(() => undefined)
}
