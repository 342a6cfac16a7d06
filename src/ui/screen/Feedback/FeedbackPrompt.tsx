/** Placeholder: will ask for suggestions at the end of a classic screen. */
export function FeedbackPrompt(_props: { surface: string }) {
  return null
}
