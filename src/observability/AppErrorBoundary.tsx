/*
 * Splits error handling between two React lifecycle steps: getDerivedStateFromError flips hasError
 * so that render switches to the fallback, then componentDidCatch logs and captures the error
 * under the same uuid. Nothing sets hasError back to false, so a retry needs a new boundary
 * instance.
 */
import { Component, type ErrorInfo, type ReactNode } from 'react'
import { captureException } from '@/platform/errorReporting'
import { AppLogger } from './AppLogger'

export type AppErrorBoundaryProps = {
  /** Names the boundary's place in the app, in logs and reports. */
  uuid: string
  fallback?: ReactNode
  children?: ReactNode
}

/** Renders `fallback` permanently once a descendant throws while rendering. */
export class AppErrorBoundary extends Component<AppErrorBoundaryProps, { hasError: boolean }> {
  override state = { hasError: false }

  static getDerivedStateFromError() {
    return { hasError: true }
  }

  override componentDidCatch(error: unknown, { componentStack }: ErrorInfo): void {
    const { uuid } = this.props
    // Anything can be thrown: the string 'No card' gives the same message as an Error made from
    // it.
    const message = error instanceof Error ? error.message : String(error)
    AppLogger.warn('AppErrorBoundary caught error', { message, uuid, componentStack })
    captureException(error, { contexts: { react: { componentStack, errorBoundaryUuid: uuid } } })
  }

  override render(): ReactNode {
    return this.state.hasError ? this.props.fallback : this.props.children
  }
}
