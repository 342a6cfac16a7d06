import type { Feature } from '../api/answers'
import { analytics } from './analytics'
import { compartments } from './compartments'
import { environments } from './environments'
import { flags } from './flags'
import { reauth } from './reauth'
import { reports } from './reports'
import { session } from './session'

/** Every feature's endpoints. One file a feature; add yours here. */
export const features: Feature[] = [analytics, compartments, environments, flags, reauth, reports, session]
