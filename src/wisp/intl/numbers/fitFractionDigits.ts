type Bounds = { minimumFractionDigits?: number; maximumFractionDigits?: number }

/**
 * The fraction digits to write. When the least ends up above the most, the bound that the caller asked for stays and
 * the other one moves to it.
 */
export function fitFractionDigits(asked: Bounds, usual: Required<Bounds>): Required<Bounds> {
  const minimum = asked.minimumFractionDigits ?? usual.minimumFractionDigits
  const maximum = asked.maximumFractionDigits ?? usual.maximumFractionDigits
  return asked.maximumFractionDigits === undefined
    ? { minimumFractionDigits: minimum, maximumFractionDigits: Math.max(minimum, maximum) }
    : { minimumFractionDigits: Math.min(minimum, maximum), maximumFractionDigits: maximum }
}
