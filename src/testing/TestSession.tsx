/*
 * Turns one options object into a signed-in session for tests. getSessionAnswers covers what the
 * providers request from the server, TestSession fills the session contexts directly, and
 * SignedInProviders adds the app's providers that need a token. All three must get the same
 * options: `rights`, for example, goes both into the session and into the server's answer about
 * the current user. SignedInProviders goes inside TestSession, as in renderScreen.
 */
import { type ReactNode, useContext, useState } from 'react'
import { EnablementsProvider } from '@/session/access/enablements'
import { Gates } from '@/session/access/Gates'
import { FeatureFlagV2Context } from '@/session/access/useFeatureFlagV2'
import { EnvironmentProvider } from '@/session/environments/EnvironmentProvider'
import { type AppState, AppStateContext } from '@/session/phase/AppStateContext'
import {
  type AccountPayload,
  Permissions,
  SessionPayloadSchema,
  type User,
} from '@/session/records/accountSchemas'
import { CurrentSessionProvider } from '@/session/records/CurrentSessionProvider'
import { toSessionInfo } from '@/session/records/parseSessionInfo'
import { SessionDataContext, SessionLoadingContext } from '@/session/records/sessionContexts'
import { MerchantExperienceProviders } from '@/shell/MerchantExperienceProviders'
import { WithMobileToken } from '@/transport/tokens/WithMobileToken'
import { SpotlightTourSessionContext } from '@/ui/screen/SpotlightTour/SpotlightTourSessionProvider'
import type { TestAnswers } from '@wisp/data/testing'

export type TestSessionOptions = {
  /** Classic unless given. */
  look?: 'classic' | '2026'
  /** The feature flags and gates that are on. */
  flags?: readonly string[]
  /** The user's rights in the business, such as "charge_refund". All that the app knows unless given. */
  rights?: readonly string[]
  /** The gateway operations that the token allows, such as "Query_v2ListFinancialAccounts". */
  permissions?: readonly string[]
  /**
   * Off unless given. It goes into the loading context and to the merchant providers.
   */
  testMode?: boolean
  /**
   * Laid over the default account. A `user` in it is replaced, so use the `user` option for that.
   * A `full_permission_set` in it wins over `rights` in the session, but not in the server's
   * answer.
   */
  account?: Partial<AccountPayload>
  user?: Partial<User>
}

/** What the providers of a signed-in user request before any screen renders. */
export const getSessionAnswers = ({
  rights = Permissions,
  permissions = [],
}: TestSessionOptions): TestAnswers => ({
  // An empty list counts as a failure and would be retried.
  inlineRetrieveUserPermissions: { permissions: ['Query_v2RetrieveWorkspace', ...permissions] },
  v2GetCompartmentByV1AccountGraphQL: { compartment_id: 'wksp_test_mode' },
  'GET /ajax/current_user_retrieve': { id: 'usr_test', object: 'user', permission_set: rights },
  // The 2026 look asks on sign-in which categories of search the business has.
  'GET /v1/tillbook_search': { count: 0, data: [], facets: { all: 0 } },
})

/**
 * Builds the session, app state and flag state. The account goes through the app's own schema and
 * conversion, so a test holds a session of the same shape as the app does.
 */
function createState({ look, flags = [], rights = Permissions, account, user }: TestSessionOptions) {
  const session = toSessionInfo(
    SessionPayloadSchema.parse({
      token: 'acct_test',
      workspace_id: 'wksp_test',
      nickname: 'Test Bakery',
      activated: true,
      created: 1_500_000_000,
      timezone: 'UTC',
      default_currency: 'usd',
      address: { country: 'US' },
      full_permission_set: rights,
      ...account,
      user: {
        token: 'usr_test',
        name: 'Ada Baker',
        email: 'ada@example.com',
        email_confirmed: true,
        two_factor_enabled: true,
        permissions: 'admin',
        ...user,
      },
    }),
  )
  // The 2026 look is just one more flag: ['x'] becomes ['x', 'ivro_mobile_new_ui_enabled']. Below,
  // a name that Gates lists goes to enabledGates and any other to enabledFlags, so a misspelt gate
  // counts as a flag.
  const enabled = look === '2026' ? [...flags, 'ivro_mobile_new_ui_enabled'] : flags
  const isGate = (name: string) => (Gates as readonly string[]).includes(name)
  const appState: AppState = {
    phase: {
      kind: 'signed_in',
      session,
      postSignInRoute: null,
    },
    // Does nothing, so the phase stays signed_in whatever a screen dispatches.
    dispatch: () => undefined,
    prevPhaseRef: { current: null },
  }
  const flagState = {
    enabledFlags: enabled.filter((name) => !isGate(name)),
    enabledGates: enabled.filter(isGate),
    hasLoaded: true,
    hasError: false,
  }
  return { session, sessionData: { sessionInfo: session }, appState, flagState }
}

/**
 * A tour state that is already handled and that its own functions do not change. One constant
 * object also keeps the context value the same between renders.
 */
const tourSeen = {
  initialized: true,
  handled: true,
  markHandled: () => undefined,
  resetForDebug: () => Promise.resolve(false),
}

type Props = { options: TestSessionOptions; children: ReactNode }

/** A session that is already loaded, with its flags. */
export function TestSession({ options, children }: Props) {
  // Built once per mount: the context values keep their identity when this renders again, and
  // later changes to the options have no effect on them.
  const [{ session, sessionData, appState, flagState }] = useState(() => createState(options))
  // The enclosing loading context supplies the fields that are not set below.
  const signedOut = useContext(SessionLoadingContext)
  const [loading] = useState({
    ...signedOut,
    isLoggedIn: true,
    hasAttemptedInitialAccountLoad: true,
    otherAccountsState: 'loaded' as const,
    testMode: options.testMode ?? false,
  })
  return (
    <AppStateContext value={appState}>
      <SessionLoadingContext value={loading}>
        <SessionDataContext value={sessionData}>
          <CurrentSessionProvider session={session}>
            <FeatureFlagV2Context value={flagState}>
              <EnablementsProvider>
                <SpotlightTourSessionContext value={tourSeen}>{children}</SpotlightTourSessionContext>
              </EnablementsProvider>
            </FeatureFlagV2Context>
          </CurrentSessionProvider>
        </SessionDataContext>
      </SessionLoadingContext>
    </AppStateContext>
  )
}

/**
 * Rejects instead of staying pending, so code that asks for a token fails at once with this
 * message.
 */
const noReader = () => Promise.reject(new Error('There is no card reader in tests'))

/** The app's own providers for a signed-in user: token, environment, approvals, refunds. */
export function SignedInProviders({ options: { testMode = false }, children }: Props) {
  // The scope key joins account and mode: an account token of "acct_1" gives "acct_1:test" in test
  // mode and "acct_1:live" otherwise, so the two modes do not share a key.
  return (
    <WithMobileToken>
      {(token, compartmentId, { accountToken }) => (
        <EnvironmentProvider token={token} compartmentId={compartmentId}>
          <MerchantExperienceProviders
            token={token}
            compartmentId={compartmentId}
            accountToken={accountToken}
            testMode={testMode}
            kioskoScopeKey={`${accountToken}:${testMode ? 'test' : 'live'}`}
            tokenProvider={noReader}
          >
            {children}
          </MerchantExperienceProviders>
        </EnvironmentProvider>
      )}
    </WithMobileToken>
  )
}
