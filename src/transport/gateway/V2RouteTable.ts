import type { Routes } from './routes/Routes'
import { userRoutes } from './routes/userRoutes'

/** One file per feature in `routes`; add yours here. */
const features: Routes[] = [userRoutes]

type Section = Readonly<Partial<Record<string, string>>>

export const V2RouteTable: Readonly<Record<'query' | 'mutation', Section>> = {
  query: Object.assign({}, ...features.map(({ query }) => query)) as Section,
  mutation: Object.assign({}, ...features.map(({ mutation }) => mutation)) as Section,
}
