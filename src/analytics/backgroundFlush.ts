/*
 * Sends waiting analytics events from a task that the operating system starts. Importing the
 * module defines the task; `registerAnalyticsBackgroundTask` then asks for it to be scheduled,
 * once. Each run races the batch against a time limit and answers true or false, and errors are
 * logged instead of thrown.
 */
import { AppState } from 'react-native'
import { AppLogger } from '@/observability/AppLogger'
import { backgroundTasks } from '@/platform/backgroundTasks'
import { sendPendingEventsBatch } from './sendPendingEventsBatch'
import { toError } from './toError'

const taskName = 'send-pending-analytics'
const minimumInterval = 720
/**
 * Three minutes, in milliseconds.
 */
const timeLimit = 180_000

// Runs while the module loads, so the callback is known before anything asks for the task.
backgroundTasks.define(taskName, sendWithinTimeLimit)

async function sendWithinTimeLimit(): Promise<boolean> {
  const startedAt = Date.now()
  AppLogger.log('[Analytics Background] Task started')
  let timer: ReturnType<typeof setTimeout> | undefined
  const timeout = new Promise<never>((_resolve, reject) => {
    timer = setTimeout(() => reject(new Error('Timeout')), timeLimit)
  })
  try {
    // Losing the race does not cancel the batch; it only stops the wait. Events that failed to
    // send do not fail the run: two failures and no success still return true.
    const { sentCount, failedCount } = await Promise.race([sendPendingEventsBatch(), timeout])
    const elapsed = Date.now() - startedAt
    AppLogger.log(
      `[Analytics Background] Completed in ${elapsed}ms — sent: ${sentCount}, failed: ${failedCount}`,
    )
    return true
  } catch (error) {
    AppLogger.warn('[Analytics Background] Task failed:', toError(error))
    return false
  } finally {
    // Without this, a batch done in one second would leave the timer pending for nearly three
    // minutes.
    clearTimeout(timer)
  }
}

/** Called on every launch. The OS persists the registration; a background launch never registers. */
export async function registerAnalyticsBackgroundTask(): Promise<void> {
  // Any state but `active` ends here, so `inactive` does not register either.
  if (AppState.currentState !== 'active') return
  try {
    if (await backgroundTasks.isRegistered(taskName)) {
      AppLogger.log('[Analytics Background] Task already registered')
      return
    }
    await backgroundTasks.register(taskName, minimumInterval)
    AppLogger.log('[Analytics Background] Task registered successfully')
  } catch (error) {
    AppLogger.warn('[Analytics Background] Registration failed:', error)
  }
}

export async function triggerBackgroundTaskForTesting(): Promise<void> {
  try {
    await backgroundTasks.runNow()
    AppLogger.log('[Analytics Background] Manual trigger successful')
  } catch (error) {
    AppLogger.warn('[Analytics Background] Manual trigger failed:', error)
  }
}
