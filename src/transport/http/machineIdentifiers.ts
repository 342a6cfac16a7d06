import { z } from 'zod'
import { AppLogger } from '@/observability/AppLogger'
import { createDeviceStorage } from '@/storage/createDeviceStorage'
import type { TypedStorage } from '@/storage/typedStorage'

// The backend recognizes the device by two cookies. Later responses do not replace the first values received.
type Slot = { name: string; storage: TypedStorage<string>; value: string | null }

const slotNamed = (name: string): Slot => ({
  name,
  storage: createDeviceStorage(name, z.string()),
  value: null,
})
const machine = slotNamed('machine_identifier')
const privateMachine = slotNamed('private_machine_identifier')

export const getMachineIdentifier = () => read(machine)
export const getPrivateMachineIdentifier = () => read(privateMachine)

let hydration: Promise<void> | undefined

/** Loads the stored identifiers once per launch. Requests sent before it finishes go out without them. */
export function hydrateMachineIdentifierCache(): Promise<void> {
  hydration ??= Promise.all([machine, privateMachine].map(hydrate)).then(() => undefined)
  return hydration
}

export const getCachedMachineIdentifier = () => cached(machine)
export const getCachedPrivateMachineIdentifier = () => cached(privateMachine)

/** The "name=value" cookies for an outgoing request; only those already loaded. */
export function deviceIdentifierCookieParts(): string[] {
  return [privateMachine, machine].flatMap((slot) => {
    const value = cached(slot)
    return value ? [`${slot.name}=${value}`] : []
  })
}

/** Overwrites the stored identifiers. An empty or missing one keeps its current value. */
export async function storeMachineIdentifiers(
  machineId?: string | null,
  privateMachineId?: string | null,
): Promise<void> {
  await Promise.all([store(machine, machineId), store(privateMachine, privateMachineId)])
}

export function parseMachineIdentifierCookies(text: string | null | undefined) {
  return {
    machineId: findCookie(text, machine.name),
    privateMachineId: findCookie(text, privateMachine.name),
  }
}

/** Stores the identifiers from a response, unless the app already has them. Callers do not await it. */
export async function captureMachineIdentifiersFromResponse(response: Response): Promise<void> {
  const { machineId, privateMachineId } = parseMachineIdentifierCookies(readSetCookie(response))
  if (!machineId && !privateMachineId) return
  await hydrateMachineIdentifierCache()
  await storeMachineIdentifiers(
    machine.value === null ? machineId : null,
    privateMachine.value === null ? privateMachineId : null,
  )
}

async function read(slot: Slot): Promise<string | null> {
  try {
    return await slot.storage.read()
  } catch {
    return null
  }
}

async function hydrate(slot: Slot): Promise<void> {
  const stored = await read(slot)
  slot.value ??= stored
}

function cached(slot: Slot): string | null {
  void hydrateMachineIdentifierCache()
  return slot.value
}

async function store(slot: Slot, value: string | null | undefined): Promise<void> {
  if (!value) return
  slot.value = value
  try {
    await slot.storage.update(value)
  } catch (error) {
    AppLogger.error(`Failed to store ${slot.name}:`, error)
  }
}

function findCookie(text: string | null | undefined, name: string): string | null {
  // One header may hold several cookies, and `private_machine_identifier` ends with the other cookie's name.
  const match = new RegExp(`(?:^|[;,\\s])${name}=([^;,]*)`).exec(text ?? '')
  return match?.[1]?.trim() || null
}

function readSetCookie(response: Response): string | null {
  try {
    return response.headers.get('set-cookie')
  } catch {
    return null
  }
}
