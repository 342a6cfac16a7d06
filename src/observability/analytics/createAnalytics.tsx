/*
 * Builds React contexts that hand an analytics reporter to a component tree. `createAnalytics` and
 * `createDualAnalytics` each make one reporter and one context per call, then derive the hook,
 * provider and consumer from that context, so the parts of one result belong together and do not
 * mix with those of another call. The reporter is also the context's default value, so the hook
 * finds it even without the provider above it.
 */
import { type Context, createContext, type ReactNode, useContext } from 'react'
import { AnalyticsReporter, type ReporterConfig } from './AnalyticsReporter'
import { DualReporter } from './DualReporter'

type AnalyticsContext<Reporter> = Context<{ analyticsReporter: Reporter }>

/**
 * The comma in `<Reporter,>` keeps a .tsx parser from reading the type parameter as a JSX tag.
 */
export const createAnalyticsContext = <Reporter,>(reporter: Reporter): AnalyticsContext<Reporter> =>
  createContext({ analyticsReporter: reporter })

export const createUseAnalytics =
  <Reporter,>(context: AnalyticsContext<Reporter>) =>
  () =>
    useContext(context)

export function createAnalyticsProvider<Reporter>(reporter: Reporter, Context: AnalyticsContext<Reporter>) {
  // Created once, outside the component, so that each render passes the same object and does not
  // by itself re-render the consumers.
  const value = { analyticsReporter: reporter }
  return function AnalyticsProvider({ children }: { children?: ReactNode }) {
    return <Context value={value}>{children}</Context>
  }
}

export const createAnalyticsConsumer = <Reporter,>(context: AnalyticsContext<Reporter>) => context.Consumer

/** Standalone analytics, for a tree without an observability provider. */
export function createAnalytics(config: ReporterConfig) {
  const reporter = new AnalyticsReporter(config)
  const analyticsContext = createAnalyticsContext(reporter)
  return {
    analyticsContext,
    useAnalytics: createUseAnalytics(analyticsContext),
    AnalyticsProvider: createAnalyticsProvider(reporter, analyticsContext),
    AnalyticsConsumer: createAnalyticsConsumer(analyticsContext),
  }
}

export const createDualReporter = (...args: ConstructorParameters<typeof DualReporter>) =>
  new DualReporter(...args)

/** Like `createAnalytics`, but sends events to two endpoints. */
export function createDualAnalytics(...args: ConstructorParameters<typeof DualReporter>) {
  const reporter = createDualReporter(...args)
  const dualContext = createAnalyticsContext(reporter)
  return {
    dualContext,
    useDualAnalytics: createUseAnalytics(dualContext),
    DualAnalyticsProvider: createAnalyticsProvider(reporter, dualContext),
    DualAnalyticsConsumer: createAnalyticsConsumer(dualContext),
  }
}
