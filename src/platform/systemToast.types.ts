/** The system's own toast, which outlives the screen that showed it. Android only. */
export type ShowLongSystemToast = (text: string) => void
