import { z } from 'zod'

const text = z.string().nullish()

/** A payment link as its name, price and address, passed between screens so that none has to fetch it. */
export const sharedLinkParams = z.object({ displayName: text, formattedPrice: text, url: z.string().min(1) })

export type SharedLink = z.output<typeof sharedLinkParams>
