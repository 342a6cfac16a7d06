/** No-ops on a phone, where the navigator asks the screen before going back. */
export function watchBrowserBack(): void {}

export function holdBrowserBack(
  _isHeldBack: (destination: string) => boolean,
  _isForFlow = false,
): () => void {
  return () => undefined
}

export function blockBrowserForward(_screenKey: string): void {}
