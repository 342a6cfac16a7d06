import type { Routes } from './Routes'

/** Data that belongs to the user rather than to one compartment is available in every region. */
export const userRoutes: Routes = {
  query: { v2GetCompartmentByV1AccountGraphQL: '/multiregion' },
}
