/*
 * Tests messengers, loggers and metrics without a real second party. `createPage` supplies a
 * context whose posts are recorded and whose `receive` plays a message to the listeners, so a test
 * can choose the origin and data freely. The developer tools test instead puts a mock page on
 * `globalThis`, because `getObservabilityMessenger` builds its own context from the window.
 */
import { z } from 'zod'
import { CommsObservabilityLogger } from './CommsObservabilityLogger'
import { CommsObservabilityMetrics } from './CommsObservabilityMetrics'
import { createConsoleLogger, LOG_LEVELS } from './createConsoleLogger'
import { noopLogger, noopMetrics } from './fallbacks'
import { getObservabilityMessenger } from './getObservabilityMessenger'
import { ManagedMessenger, TRUST_LEVELS } from './ManagedMessenger'
import { nonsensitive } from './nonsensitive'
import type { ReceivedMessage, TargetContext } from './targetContextFromWindow'

const origin = 'https://tillbook.example'

function createPage() {
  const listeners = new Set<(message: ReceivedMessage) => void>()
  const context: TargetContext = {
    post: jest.fn(),
    listen(onMessage) {
      listeners.add(onMessage)
      return () => listeners.delete(onMessage)
    },
  }
  const receive = (data: unknown, from = origin) => listeners.forEach((hear) => hear({ data, origin: from }))
  return { context, receive }
}

/**
 * `flag` is marked nonsensitive and `secret` is not, which is the difference that the trust test
 * relies on.
 */
function createMessenger(context: TargetContext, trustLevel: 'trusted' | 'untrusted' = TRUST_LEVELS.TRUSTED) {
  return new ManagedMessenger({
    remote: { context, trustLevel, origin },
    self: { context, trustLevel: TRUST_LEVELS.TRUSTED },
    logger: noopLogger,
    metrics: noopMetrics,
    schemasByType: { FORCE: z.object({ flag: nonsensitive(z.string()), secret: z.string().optional() }) },
    communicationId: 'line',
  })
}

test('a message is delivered only with the right origin, channel and shape', () => {
  const { context, receive } = createPage()
  const onMessage = jest.fn()
  const stop = createMessenger(context).onMessageType('FORCE', onMessage)
  // `more` is not in the schema, so it must be gone on delivery. The four messages that follow
  // fail in turn on origin, channel, payload type and envelope shape.
  const message = { communicationId: 'line', type: 'FORCE', payload: { flag: 'a', more: 1 } }
  receive(message, 'https://stranger.example')
  receive({ ...message, communicationId: 'other' })
  receive({ ...message, payload: { flag: 1 } })
  receive('noise')
  expect(onMessage).not.toHaveBeenCalled()
  receive(message)
  expect(onMessage.mock.calls).toEqual([[{ flag: 'a' }]])
  stop()
  // The listener is gone by now, so the count stays at the one earlier delivery.
  receive(message)
  expect(onMessage).toHaveBeenCalledTimes(1)
})

test('a party that is not trusted gets the nonsensitive fields only', () => {
  const { context } = createPage()
  createMessenger(context, TRUST_LEVELS.UNTRUSTED).sendMessage('FORCE', { flag: 'a', secret: 'b' })
  expect(context.post).toHaveBeenCalledWith(expect.objectContaining({ payload: { flag: 'a' } }), origin)
})

describe('with developer tools attached', () => {
  const page = { postMessage: jest.fn(), location: { origin } }
  beforeEach(() => Object.assign(globalThis, page))
  // The flag is global, so leaving it set would make the extension look present to later tests.
  afterEach(() => delete globalThis.WISP_CORE_DEV_TOOLS_PRESENT)

  test('there is one messenger, and it never shows the password that a reauthentication sends', () => {
    expect(getObservabilityMessenger()).toBeUndefined()
    globalThis.WISP_CORE_DEV_TOOLS_PRESENT = true
    const messenger = getObservabilityMessenger()
    expect(getObservabilityMessenger()).toBe(messenger)
    const event = {
      type: 'success',
      service: 's',
      project: 'p',
      component: 'c',
      operation_prefetch: false,
      operation_prefetch_hit: false,
      operation_deduplicate: false,
      variables: '{"input":{"password":"correct horse"}}',
    }
    for (const operation_name of ['SendPhoneCodeMutation', 'WebAuthnTokenMutation']) {
      messenger?.sendMessage('wisp_data_observability_event', { ...event, operation_name })
    }
    // Two posts prove that the events were sent with their variables blanked, not dropped as
    // malformed, which would also keep the password out.
    expect(page.postMessage).toHaveBeenCalledTimes(2)
    expect(JSON.stringify(page.postMessage.mock.calls)).not.toContain('horse')
    // An operation that is not on the secret list keeps its variables, which shows that the search
    // for "horse" can find the password.
    messenger?.sendMessage('wisp_data_observability_event', { ...event, operation_name: 'OtherQuery' })
    expect(JSON.stringify(page.postMessage.mock.calls)).toContain('horse')
  })
})

test('a log line joins its values, and a metric keeps the use case of its messenger', () => {
  const formatMessage = (text: string, values: unknown[]) =>
    CommsObservabilityLogger.formatMessage(text, values)
  expect(formatMessage('a', [])).toBe('a')
  expect(formatMessage('a', ['b', 1, { c: 2 }, null])).toBe('a b 1 {"c":2} null')
  // The caller's "x" loses to the use case given to the constructor.
  expect(new CommsObservabilityMetrics('acf').withGlobalTags({ a: 1, use_case: 'x' })).toEqual({
    a: 1,
    use_case: 'acf',
  })
})

test('a console logger hides what lies above its threshold', () => {
  const write = jest.spyOn(console, 'log').mockImplementation()
  // The default threshold is INFO (3) and DEBUG is 4, so 3 < 4 hides the line. An error has level
  // 0 and passes.
  createConsoleLogger('Line').debug('hidden')
  expect(write).not.toHaveBeenCalled()
  createConsoleLogger('Line').error('shown', 1)
  // With the threshold raised to 4, 4 < 4 is false, so a debug line now prints.
  createConsoleLogger('Line', LOG_LEVELS.DEBUG).debug('shown')
  expect(write.mock.calls).toEqual([
    ['%cDANGER', expect.any(String), 'Line:', 'shown', 1],
    ['%cDEBUG', expect.any(String), 'Line:', 'shown'],
  ])
})
