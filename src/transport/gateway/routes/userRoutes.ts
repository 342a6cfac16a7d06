import type { Routes } from './Routes'

/** What belongs to the user and not to one compartment is known in every region. */
export const userRoutes: Routes = {
  query: { v2GetCompartmentByV1AccountGraphQL: '/multiregion' },
}
