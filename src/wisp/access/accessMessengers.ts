/*
 * Creates the messengers for the developer tools, one for each direction, with separate message
 * schemas and communication ids. Each is created by the first call that finds the tools present
 * and is then kept in the module, so that all providers share it. Without the tools the getters
 * return undefined.
 */
import { noopLogger, noopMetrics } from '@/observability/comms/fallbacks'
import { ManagedMessenger, TRUST_LEVELS } from '@/observability/comms/ManagedMessenger'
import { targetContextFromWindow } from '@/observability/comms/targetContextFromWindow'
import {
  wispAccessConfigSchema,
  wispAccessFlagForceSchema,
  wispAccessFlagUpdatedSchema,
} from './accessMessages'

const received = { WISP_ACCESS_FLAG_FORCE: wispAccessFlagForceSchema }
const sent = {
  WISP_ACCESS_CONFIG: wispAccessConfigSchema,
  WISP_ACCESS_FLAG_UPDATED: wispAccessFlagUpdatedSchema,
}

let receiver: ManagedMessenger<typeof received> | undefined
let sender: ManagedMessenger<typeof sent> | undefined

/**
 * `typeof` keeps this from throwing where there is no `window`. It is evaluated on every call, so
 * the tools are also found when their marker is set later.
 */
const hasDeveloperTools = () =>
  typeof window !== 'undefined' && Boolean(globalThis.WISP_CORE_DEV_TOOLS_PRESENT)

/**
 * Both ends are described by the same window; the communication id tells the directions apart.
 */
const optionsOf = (page: Window) => {
  const context = targetContextFromWindow(page)
  return {
    remote: { context, trustLevel: TRUST_LEVELS.TRUSTED, origin: page.location.origin },
    self: { context, trustLevel: TRUST_LEVELS.TRUSTED },
    logger: noopLogger,
    metrics: noopMetrics,
  }
}

/** The messenger that receives from the developer tools extension, or undefined if it is not present. */
export function getReceiverMessenger() {
  if (!hasDeveloperTools()) return undefined
  const communicationId = 'wisp-toolkit-extension-to-page'
  receiver ??= new ManagedMessenger({ ...optionsOf(window), schemasByType: received, communicationId })
  return receiver
}

/** The messenger that sends to the developer tools extension, or undefined if it is not present. */
export function getSenderMessenger() {
  if (!hasDeveloperTools()) return undefined
  const communicationId = 'wisp-toolkit-page-to-extension'
  sender ??= new ManagedMessenger({ ...optionsOf(window), schemasByType: sent, communicationId })
  return sender
}
