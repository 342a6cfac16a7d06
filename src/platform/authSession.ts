/*
 * Hands both URLs unchanged to Expo's system browser session.
 */
import { openAuthSessionAsync } from 'expo-web-browser'
import type { OpenAuthSession } from './authSession.types'

export const openAuthSession: OpenAuthSession = (url, returnUrl) => openAuthSessionAsync(url, returnUrl)
