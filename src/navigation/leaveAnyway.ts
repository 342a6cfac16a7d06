let openMoves = 0

/**
 * Runs a navigation that bypasses all leave guards, such as from a payment to its result. Without it, the guard that
 * stops users from leaving during a payment would also keep them on a button that pays a second time.
 */
export function leaveAnyway(move: () => void): void {
  openMoves += 1
  try {
    move()
  } finally {
    openMoves -= 1
  }
}

export const isLeavingAnyway = (): boolean => openMoves > 0
