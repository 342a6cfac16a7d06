/*
 * Draws an activation step: a wave with the step's icon on it, and below that a panel with
 * progress, title, description and the caller's buttons. It keeps no state. What differs between
 * steps is looked up by the step's key, in `icons`, in the messages and in the order of
 * `activationSteps`, so a new step needs an entry in each.
 */
import type { ReactNode } from 'react'
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import Svg, { Path, Rect } from 'react-native-svg'
import LumoText from '@/design-system/classic/LumoText'
import { Surface } from '@/design-system/classic/Surface'
import { wispColor } from '@/design-system/classic/wispColor'
import { BusinessIcon, LockIcon, MailIcon, RocketIcon } from '@/design-system/icons/icons'
import { spacing } from '@/design-system/theme/spacing'
import { useIntl } from '@wisp/intl'
import { activationMessages as messages } from './activationMessages'
import { type ActivationStep, activationSteps } from './activationSteps'

const icons = {
  needsEmailVerification: MailIcon,
  needs2FASetup: LockIcon,
  needsOnboarding: BusinessIcon,
  activated: RocketIcon,
}

/**
 * The second argument is the dark-mode flag. Fixed at `false`, it keeps this colour the same in
 * both themes, as is the purple of the wave behind it.
 */
export const onWave = wispColor('color.text.onAction.primary', false)

type ActivationUiProps = {
  step: ActivationStep
  /**
   * Passed to the formatting of each description, though only the one for e-mail verification has
   * a slot for it.
   */
  email: string
  /** The step's buttons. */ children: ReactNode
}

/**
 * The scroll view is keyed by the step, so a new step mounts a fresh one at the top instead of
 * keeping the last one's offset. The top inset moves only the hero; the wave still runs up behind
 * the status bar.
 */
export function ActivationUi({ step, email, children }: ActivationUiProps) {
  const intl = useIntl()
  const { top, bottom } = useSafeAreaInsets()
  const Icon = icons[step]
  return (
    <Surface fill>
      <Wave />
      <View style={[styles.hero, { marginTop: top }]}>
        <View style={styles.circle}>
          <View style={[styles.circleFill, { backgroundColor: onWave }]} />
          <Icon width={48} height={48} fill={onWave} />
        </View>
      </View>
      <Surface style={styles.panel}>
        <ScrollView
          key={step}
          contentContainerStyle={[styles.content, { paddingBottom: bottom + spacing(3) }]}
        >
          <Progress position={activationSteps.indexOf(step)} />
          <LumoText accessibilityRole="header" typography="heading.xlarge" color="color.text">
            {intl.formatMessage(messages[step])}
          </LumoText>
          <LumoText typography="body.large" color="color.text.subdued">
            {intl.formatMessage(messages[`${step}Description`], { email })}
          </LumoText>
          <View style={styles.buttons}>{children}</View>
        </ScrollView>
      </Surface>
    </Surface>
  )
}

/**
 * The 100 by 100 drawing is stretched to the window's width and 55% of its height: 400 by 440 in a
 * window of 400 by 800. The panel takes at least half the height, so it starts at 400 or above,
 * and the picture still shows behind its rounded corners.
 */
function Wave() {
  const { width, height } = useWindowDimensions()
  return (
    <View style={StyleSheet.absoluteFill}>
      <Svg width={width} height={height * 0.55} viewBox="0 0 100 100" preserveAspectRatio="none" aria-hidden>
        <Rect width={100} height={100} fill={wispColor('color.hue.purple.500', false)} />
        <Path d="M0 46C24 26 46 72 100 28V100H0Z" fill={onWave} opacity={0.1} />
        <Path d="M0 76C32 54 62 92 100 58V100H0Z" fill={onWave} opacity={0.12} />
      </Svg>
    </View>
  )
}

/** One segment for each step but the last; the current one is half full. */
function Progress({ position }: { position: number }) {
  // Four steps give three segments. At position 1 the first is full, the second half full and the
  // third empty; at position 3, `activated`, each index is below the position and all three are
  // full.
  return (
    <View style={styles.progress}>
      {activationSteps.slice(0, -1).map((step, index) => (
        <Surface key={step} color="color.hue.gray.100" style={styles.segment}>
          {index <= position && (
            <Surface
              color="color.hue.purple.400"
              style={{ flex: 1, width: index < position ? '100%' : '50%' }}
            />
          )}
        </Surface>
      ))}
    </View>
  )
}

/**
 * The circle, its radius and the hero's minimum height all derive from this. The tint is a
 * separate layer, because an opacity on the circle itself would fade the icon too.
 */
const circleSize = 96

/**
 * `flexGrow` on `content` and `buttons` puts the buttons at the panel's bottom when the text is
 * short. Longer text pushes them down and the panel scrolls.
 */
const styles = StyleSheet.create({
  // With large text the panel grows at the picture's expense, and then scrolls.
  hero: { flex: 1, minHeight: circleSize + spacing(6), alignItems: 'center', justifyContent: 'center' },
  circle: { width: circleSize, height: circleSize, alignItems: 'center', justifyContent: 'center' },
  circleFill: { ...StyleSheet.absoluteFill, borderRadius: circleSize / 2, opacity: 0.2 },
  panel: {
    minHeight: '50%',
    flexShrink: 1,
    borderTopLeftRadius: 24,
    borderTopRightRadius: 24,
    overflow: 'hidden',
  },
  content: { flexGrow: 1, gap: spacing(1.5), padding: spacing(3) },
  progress: { flexDirection: 'row', gap: spacing(1), marginTop: spacing(1), marginBottom: spacing(1.5) },
  segment: { flex: 1, height: 4, borderRadius: 2, overflow: 'hidden' },
  buttons: { flexGrow: 1, justifyContent: 'flex-end', gap: spacing(1.5), marginTop: spacing(1.5) },
})
