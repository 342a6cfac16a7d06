import type { Feature } from '../api/answers'
import { session } from './session'

/** Every feature's endpoints. One file a feature; add yours here. */
export const features: Feature[] = [session]
