/** A phone asks the screen itself before it goes back. */
export function watchBrowserBack(): void {}

export function holdBrowserBack(_isHeldBack: () => boolean): () => void {
  return () => undefined
}
