import type { Feature } from '../api/answers'
import { analytics } from './analytics'
import { compartments } from './compartments'
import { reports } from './reports'
import { session } from './session'

/** Every feature's endpoints. One file a feature; add yours here. */
export const features: Feature[] = [analytics, compartments, reports, session]
