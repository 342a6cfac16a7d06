import { AppState, type AppStateStatus } from 'react-native'
import { runAfterInteractions } from '@/platform/interactions'
import { releaseSharedWebView } from '@/platform/releaseSharedWebView'

const preloadDelay = 100
const releaseDelay = 50

/** Decides when the sign-in page is kept loaded behind the landing screen. */
export class SignInPreload {
  private isSignInOpen = false
  private callOff = () => undefined as void
  private releaseTimer: ReturnType<typeof setTimeout> | undefined

  constructor(private readonly setIsPreloading: (isPreloading: boolean) => void) {}

  /** Call while no user is signed in. Returns a cleanup function. */
  watch(): () => void {
    this.schedule()
    const subscription = AppState.addEventListener('change', this.followAppState)
    return () => {
      subscription.remove()
      clearTimeout(this.releaseTimer)
      this.stop()
    }
  }

  /** Stops preloading, so that the sign-in screen can take over the page. */
  readonly handOver = () => {
    this.isSignInOpen = true
    this.stop()
  }

  /** Resumes preloading when the landing screen is focused again. */
  takeBack(): void {
    if (!this.isSignInOpen) return
    this.isSignInOpen = false
    this.schedule()
  }

  private schedule(): void {
    this.callOff()
    let timer: ReturnType<typeof setTimeout> | undefined
    const cancelWait = runAfterInteractions(() => {
      timer = setTimeout(() => this.setIsPreloading(true), preloadDelay)
    })
    this.callOff = () => {
      cancelWait()
      clearTimeout(timer)
    }
  }

  private stop(): void {
    this.callOff()
    this.setIsPreloading(false)
  }

  private readonly followAppState = (state: AppStateStatus) => {
    if (state === 'active') {
      clearTimeout(this.releaseTimer)
      if (!this.isSignInOpen) this.schedule()
      return
    }
    this.stop()
    if (state !== 'background' || this.isSignInOpen) return
    clearTimeout(this.releaseTimer)
    this.releaseTimer = setTimeout(releaseSharedWebView, releaseDelay)
  }
}
