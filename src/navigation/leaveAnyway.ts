let openMoves = 0

/**
 * Makes a move that no leave guard holds back, such as the one from a payment to its result. Without it, the guard that
 * keeps people from walking off while money moves would also keep them on a button that pays a second time.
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
