import { type Skip, skip } from '@wisp/data/revamped/skip'
import { useContext } from 'react'
import type { CapabilityToken } from './CapabilityToken'
import { CompartmentContext, compartmentContextStore } from './CompartmentContext'
import type { Organization, Workspace } from './compartmentFragments'
import { checkType, getIdFromToken } from './tokenFields'

type Argument = { token: CapabilityToken | undefined } | Skip

const useCompartmentContext = () => {
  const provided = useContext(CompartmentContext)
  return compartmentContextStore.current ?? provided
}

/** The screen tree's workspace. Throws if there is none, unless skipped. */
export function useWorkspace(argument: Argument): Workspace | undefined {
  const context = useCompartmentContext()
  if (argument === skip) return undefined
  if (!context?.compartment.workspace) throw new Error('Workspace not found')
  return context.compartment.workspace
}

export function useOrg(argument: Argument): Organization | undefined {
  const context = useCompartmentContext()
  if (argument === skip) return undefined
  if (!context?.compartment.org) throw new Error('Org not found')
  if (getIdFromToken(argument.token) !== context.idFromToken) {
    throw new Error('Token compartment id does not match org id in compartment context')
  }
  return context.compartment.org
}

export function usePlaygroundId(argument: Argument): string | undefined {
  const context = useCompartmentContext()
  if (argument === skip) return undefined
  if (!context?.compartment.playgroundId) throw new Error('Playground not found')
  return context.compartment.playgroundId
}

/** The workspace or the organisation, whichever the token is for. */
export function useCompartment(argument: Argument): Workspace | Organization | undefined {
  const token = argument === skip ? undefined : argument.token
  const workspaceToken = checkType(token, 'ACCOUNT') ?? checkType(token, 'PLAYGROUND')
  const orgToken = checkType(token, 'ORG')
  const workspace = useWorkspace(workspaceToken ? { token: workspaceToken } : skip)
  const org = useOrg(orgToken ? { token: orgToken } : skip)
  if (argument === skip) return undefined
  const compartment = workspace ?? org
  if (!compartment) throw new Error('Invalid token passed')
  return compartment
}
