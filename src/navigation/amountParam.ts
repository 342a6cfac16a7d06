import { z } from 'zod'

/**
 * An amount in a route's parameters, in minor units; NaN when it is no number. `z.coerce.number()` would read an empty
 * text as 0, and would refuse the whole route for an amount that the server did not give.
 */
export const amountParam = z
  .union([z.string(), z.number(), z.nan()])
  .transform((amount) => (/^-?\d+(\.\d+)?$/.test(String(amount)) ? Number(amount) : NaN))
