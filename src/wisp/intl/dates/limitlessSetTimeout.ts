/** A longer delay overflows the platform's timer, which then fires at once. */
const LONGEST = 2 ** 31 - 1

/** A timer of any length; the returned function cancels it. */
export function limitlessSetTimeout(callback: () => void, delay: number): () => void {
  let timer: ReturnType<typeof setTimeout>
  const wait = (rest: number) => {
    timer = setTimeout(() => (rest > LONGEST ? wait(rest - LONGEST) : callback()), Math.min(rest, LONGEST))
  }
  wait(delay)
  return () => clearTimeout(timer)
}
