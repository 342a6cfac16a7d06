import { ApolloLink } from '@apollo/client'
import { of } from 'rxjs'
import { getOperationContext } from '../../operationContext'
import { getActiveKillSwitches } from '../../killSwitch/activeKillSwitches'

const switchedOff = (id: string) =>
  of({
    data: null,
    errors: [{ message: `"${id}" is switched off`, extensions: { error: { code: 'killswitch_active' } } }],
  })

const createLink = (getId: (operation: ApolloLink.Operation) => string | undefined) =>
  new ApolloLink((operation, forward) => {
    const id = getId(operation)
    return id && getActiveKillSwitches().has(id) ? switchedOff(id) : forward(operation)
  })

/** Refuses an operation whose name is switched off. */
export const createKillswitchLink = () => createLink((operation) => operation.operationName)

/** Refuses all operations of a component that is switched off. */
export const createComponentKillswitchLink = () =>
  createLink((operation) => getOperationContext(operation).component)
