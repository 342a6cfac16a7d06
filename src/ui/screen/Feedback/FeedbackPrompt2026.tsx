/** Placeholder: will ask for suggestions at the end of a screen. */
export function FeedbackPrompt2026(_props: { surface: string; screen: string }) {
  return null
}
