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

/** Fails an operation whose name has an active kill switch. */
export const createKillswitchLink = () => createLink((operation) => operation.operationName)

/** Fails every operation of a component that has an active kill switch. */
export const createComponentKillswitchLink = () =>
  createLink((operation) => getOperationContext(operation).component)
