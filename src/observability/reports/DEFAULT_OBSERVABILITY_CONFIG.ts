/*
 * Defaults that give errors a destination for each built-in reporting project.
 */
import type { ObservabilityConfig } from '../ObservabilityConfig'
import { reportingProjects } from './reportingProjects'

export const DEFAULT_OBSERVABILITY_CONFIG: ObservabilityConfig = { errors: { projects: reportingProjects } }
