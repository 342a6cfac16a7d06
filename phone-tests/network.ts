// The native half of the phone's `fetch`, on Node's HTTP client. It adds no header of its own.
import { type ClientRequest, type IncomingMessage, request } from 'node:http'
import { buffer } from 'node:stream/consumers'

export type Exchange = { url: URL; method: string; headers: Headers; status: number; body: string }
type Init = { method: string; headers: [string, string][] }

export const network = {
  inFlight: new Set<Promise<unknown>>(),
  onResponse: (_exchange: Exchange): void => undefined,
  /** Changes a response's body before the app reads it. */
  alter: ({ body }: Exchange): string => body,
  /** Whether the connection breaks after the headers. The phone then never finishes reading the body. */
  breaksBody: (_exchange: Exchange): boolean => false,
  /** Makes the server refuse every request, as after the end of a session. */
  isSessionExpired: false,
}

const expiry = { message_code: 'reauthentication_required', message: 'Your session has expired.' }

class NativeResponse extends globalThis.expo.SharedObject {
  received!: { url: string; message: IncomingMessage; bytes: Promise<Buffer> }

  get _rawHeaders() {
    return Object.entries(this.received.message.headers).flatMap(([name, values = []]) =>
      [values].flat().map((value) => [name, value]),
    )
  }
  get status() {
    return this.received.message.statusCode
  }
  get statusText() {
    return this.received.message.statusMessage
  }
  get url() {
    return this.received.url
  }
  get redirected() {
    return false
  }
  async text() {
    return (await this.received.bytes).toString()
  }
  async arrayBuffer() {
    return new Uint8Array(await this.received.bytes).buffer
  }
  async startStreaming() {
    return new Uint8Array(await this.received.bytes)
  }
  cancelStreaming() {}
}

class NativeRequest {
  private sent?: ClientRequest

  constructor(private readonly response: NativeResponse) {}

  async start(address: string, init: Init, body: Uint8Array | null) {
    const done = this.send(address, init, body)
    network.inFlight.add(done)
    await done.finally(() => network.inFlight.delete(done))
  }

  cancel() {
    this.sent?.destroy(new Error('Canceled'))
  }

  private async send(address: string, { method, headers }: Init, body: Uint8Array | null) {
    const url = new URL(address)
    if (url.hostname !== 'localhost') {
      console.error(
        `A request left this machine: ${address}. Does local-backend/phoneSettings.js lack a setting?`,
      )
      throw new Error('Unreachable')
    }
    const message = await new Promise<IncomingMessage>((resolve, reject) => {
      // No keep-alive: a busy test could reuse a connection just as the backend closes it.
      this.sent = request(address, { method, headers: Object.fromEntries(headers), agent: false }, resolve)
      // A phone declares the length of every body; Node leaves it out for DELETE, which the server then refuses.
      if (body) this.sent.setHeader('content-length', body.length)
      this.sent.on('error', reject).end(body && Buffer.from(body))
    })
    const sent = await buffer(message)
    if (network.isSessionExpired) message.statusCode = 401
    const status = message.statusCode ?? 0
    const exchange = { url, method, headers: new Headers(headers), status, body: sent.toString() }
    const altered = network.isSessionExpired ? JSON.stringify({ error: expiry }) : network.alter(exchange)
    // Files are not text, so they keep their own bytes.
    const whole = altered === exchange.body ? sent : Buffer.from(altered)
    const bytes = network.breaksBody(exchange) ? new Promise<Buffer>(() => {}) : Promise.resolve(whole)
    this.response.received = { url: address, message, bytes }
    network.onResponse(exchange)
  }
}

export const ExpoFetchModule = { NativeRequest, NativeResponse }
