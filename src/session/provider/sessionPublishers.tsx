import type { ReactNode } from 'react'
import {
  type AuthActions,
  AuthActionsContext,
  type SessionData,
  SessionDataContext,
  type SessionLoading,
  SessionLoadingContext,
} from '../records/sessionContexts'

// Three contexts, so that a screen that reads only the session does not render again when a loading flag changes.

type Props<Value> = { value: Value; children?: ReactNode }

export function SessionDataProvider({ value, children }: Props<SessionData>) {
  return <SessionDataContext value={value}>{children}</SessionDataContext>
}

export function AuthActionsProvider({ value, children }: Props<AuthActions>) {
  return <AuthActionsContext value={value}>{children}</AuthActionsContext>
}

export function SessionLoadingProvider({ value, children }: Props<SessionLoading>) {
  return <SessionLoadingContext value={value}>{children}</SessionLoadingContext>
}
