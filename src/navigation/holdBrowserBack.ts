/** A phone asks the screen itself before it goes back. */
export function watchBrowserBack(): void {}

export function holdBrowserBack(_isHeldBack: (destination: string) => boolean): () => void {
  return () => undefined
}
