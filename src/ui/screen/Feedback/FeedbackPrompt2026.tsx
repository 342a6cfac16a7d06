/*
 * Connects the shared entry line to the 2026 sheet on one screen, behind a feature flag.
 * `useFeedbackSheet` owns the state: pressing the line calls its `open`, and its whole result is
 * spread into the sheet.
 */
import { useSemanticColors } from '@/design-system/theme/useTheme'
import { TYPOGRAPHY } from '@/design-system/tokens2026/constants'
import { useHasFeatureFlag } from '@/session/access/useHasFeatureFlag'
import { FeedbackEntry } from './FeedbackEntry'
import { FeedbackSheet2026 } from './FeedbackSheet2026'
import { FEEDBACK_FLAG, type FeedbackSurface } from './feedbackSurfaces'
import { useFeedbackSheet } from './useFeedbackSheet'

type Props = { surface: FeedbackSurface; screen: string }

/** Asks for suggestions at the end of a 2026 screen. Turning the flag off discards the sheet and its text. */
export function FeedbackPrompt2026(props: Props) {
  return useHasFeatureFlag(FEEDBACK_FLAG) ? <Prompt {...props} /> : null
}

/**
 * The sheet's state lives in this inner component, because unmounting it is what discards the text
 * when the flag goes off.
 */
function Prompt({ surface, screen }: Props) {
  const { text } = useSemanticColors()
  // Unlike the classic prompt, the screen name comes from the caller and is not derived from the
  // surface.
  const sheet = useFeedbackSheet({
    feedback_surface: surface,
    feedback_screen: screen,
    feedback_trigger: 'passive',
  })
  return (
    <>
      <FeedbackEntry
        textStyle={[TYPOGRAPHY.bodyMediumEmphasized, { color: text.primary }]}
        linkStyle={{ color: text.active }}
        onPress={sheet.open}
      />
      <FeedbackSheet2026 {...sheet} inputTestID="feedback-prompt-input" />
    </>
  )
}
