import type { WebPageError, WebPageLoad, WebPageMessage } from './webPage.types'
import { originOf, readPageMessage } from './webPageMessage'

type Listener = {
  isTrusted: (origin: string) => boolean
  onMessage: (message: WebPageMessage) => void
  onLoad: (load: WebPageLoad) => void
  onError: (error: WebPageError) => boolean
}

// A cross-origin frame hides its URL from the parent, so each page of the local backend first posts a message with its
// location. A load without that message counts as failed.
const locationWord = 'frame_location'
const interactiveWord = 'ui_interactive'

// How long to wait for the location message, which can arrive after the load event on a busy machine.
const wordTime = 1000

// Android's error code for a failed connection.
const connectFailed = -6

/** A web page in a frame, with the history and the events that a phone's web view has. */
export class PageFrame {
  readonly element = document.createElement('iframe')
  private listener: Listener | null = null
  private saidLocation: string | null = null
  private visited: string[]
  private position = 0
  private state: 'loading' | 'loaded' | 'failed' = 'loading'
  private isInteractive = false
  private wordless: ReturnType<typeof setTimeout> | undefined

  constructor(
    readonly url: string,
    title: string,
  ) {
    this.visited = [url]
    this.element.title = title
    this.element.src = url
    this.element.style.cssText = 'border: 0; width: 100%; height: 100%'
    this.element.addEventListener('load', this.receiveLoad)
    window.addEventListener('message', this.receive)
  }

  /** Moves the frame into the container, without reloading its page where the browser supports that. */
  show(container: HTMLElement, listener: Listener): void {
    this.listener = listener
    moveTo(container, this.element)
    if (this.state === 'loaded')
      listener.onLoad({ url: this.address, preloadedInteractive: this.isInteractive })
  }

  park(): void {
    this.listener = null
    moveTo(getParkingPlace(), this.element)
  }

  close(): void {
    this.listener = null
    clearTimeout(this.wordless)
    window.removeEventListener('message', this.receive)
    this.element.remove()
  }

  post(name: string, payload: unknown): void {
    const origin = originOf(this.address)
    if (!origin || !this.listener?.isTrusted(origin)) return
    this.element.contentWindow?.postMessage({ name, payload }, origin)
  }

  hasFailed = () => this.state === 'failed'

  canMove = (steps: number) => this.visited[this.position + steps] !== undefined

  /** Navigates by URL, because the browser's own history also contains the app's screens. */
  move(steps: number): void {
    if (!this.canMove(steps)) return
    this.position += steps
    this.element.contentWindow?.location.replace(this.address)
  }

  private get address(): string {
    return this.visited[this.position] ?? this.url
  }

  private readonly receive = (event: MessageEvent<unknown>) => {
    if (event.source !== this.element.contentWindow) return
    const message = readPageMessage(event.data)
    if (!message) return
    if (message.name === locationWord) {
      if (originOf(message.message) !== event.origin) return
      this.saidLocation = message.message
      if (this.wordless !== undefined) this.finishLoad()
      return
    }
    const isOwnPage = event.origin === originOf(this.url)
    if (message.name === interactiveWord && isOwnPage) this.isInteractive = true
    if (this.listener?.isTrusted(event.origin)) this.listener.onMessage(message)
  }

  private readonly receiveLoad = () => {
    clearTimeout(this.wordless)
    if (this.saidLocation === null) this.wordless = setTimeout(this.finishLoad, wordTime)
    else this.finishLoad()
  }

  private readonly finishLoad = () => {
    clearTimeout(this.wordless)
    this.wordless = undefined
    const url = this.saidLocation
    this.saidLocation = null
    this.state = url === null ? 'failed' : 'loaded'
    if (url === null) {
      const description = 'The page could not be reached.'
      this.listener?.onError({ code: connectFailed, description, url: this.address })
      return
    }
    if (url !== this.address) {
      this.visited = [...this.visited.slice(0, this.position + 1), url]
      this.position += 1
    }
    this.listener?.onLoad({ url, preloadedInteractive: false })
  }
}

/** Moving an iframe reloads it, unless the browser supports `moveBefore`. */
function moveTo(container: HTMLElement, element: HTMLElement): void {
  if (element.isConnected && 'moveBefore' in container) container.moveBefore(element, null)
  else container.append(element)
}

let parkingPlace: HTMLElement | undefined

function getParkingPlace(): HTMLElement {
  if (!parkingPlace) {
    parkingPlace = document.createElement('div')
    parkingPlace.style.cssText = 'position: fixed; visibility: hidden; width: 0; height: 0'
    document.body.append(parkingPlace)
  }
  return parkingPlace
}

let parked: PageFrame | null = null

export function parkFrame(frame: PageFrame): void {
  parked?.close()
  parked = frame
  frame.park()
}

/** Returns the frame that was preloaded for this URL, or a new one. */
export function takeFrame(url: string, title: string): PageFrame {
  const ready = parked?.url === url && !parked.hasFailed() ? parked : null
  if (ready) parked = null
  return ready ?? new PageFrame(url, title)
}

export function closeParkedFrame(): void {
  parked?.close()
  parked = null
}
