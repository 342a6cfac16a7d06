/** The classic look's grid: one step is 8 points. */
export function spacing(steps: number): number {
  return steps * 8
}
