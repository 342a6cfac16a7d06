/*
 * Hands a compartment to the components below through context; memo skips a re-render while value
 * and children keep their identity.
 */
import { memo, type ReactNode } from 'react'
import { CompartmentContext, type CompartmentContextValue } from './CompartmentContext'

type Props = { compartmentContext: CompartmentContextValue | undefined; children: ReactNode }

export const CompartmentContextProvider = memo(function CompartmentContextProvider({
  compartmentContext,
  children,
}: Props) {
  return <CompartmentContext value={compartmentContext}>{children}</CompartmentContext>
})
