/*
 * Keeps a single `handled` flag in user storage, described by a zod schema. Resetting writes
 * `handled: false` through `update`, while removing calls the storage's own `remove`.
 */
import { z } from 'zod'
import { createUserStorage } from '@/storage/createUserStorage'

export const SpotlightTourStateSchema = z.object({ handled: z.boolean() })

export type SpotlightTourState = z.infer<typeof SpotlightTourStateSchema>

export const EMPTY_SPOTLIGHT_TOUR_STATE: SpotlightTourState = { handled: false }

const storage = createUserStorage('spotlight_tour_state_v2', SpotlightTourStateSchema)

export const readSpotlightTourState = () => storage.read(EMPTY_SPOTLIGHT_TOUR_STATE)
export const markSpotlightTourHandled = () => storage.update({ handled: true })
export const resetSpotlightTourState = () => storage.update(EMPTY_SPOTLIGHT_TOUR_STATE)
export const removeSpotlightTourState = () => storage.remove()
