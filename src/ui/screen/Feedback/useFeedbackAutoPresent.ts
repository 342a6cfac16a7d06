/*
 * Decides when the feedback sheet may open by itself, using two account tokens held in state. A
 * storage read marks the account as not yet asked, a return to the home tab arms it, and an effect
 * then waits, records the presentation and opens the sheet. The caller also gets `present` and
 * `cancel` to arm and disarm it directly.
 */
import { useFocusEffect } from 'expo-router'
import { useCallback, useEffect, useState } from 'react'
import { z } from 'zod'
import { useModalPresentation } from '@/design-system/modal/modalPresentation'
import { useTabReturn } from '@/navigation/tabs/useTabReturn'
import { useHasFeatureFlag } from '@/session/access/useHasFeatureFlag'
import { useNewUI } from '@/session/access/useNewUI'
import { useSessionData } from '@/session/records/useSession'
import { createDeviceStorage } from '@/storage/createDeviceStorage'
import { useLatest } from '@/utils/useLatest'
import { FEEDBACK_FLAG, type FeedbackSurface } from './feedbackSurfaces'
import { useFeedbackSheet } from './useFeedbackSheet'

const delayMs = 500

const presentedMark = (accountToken: string) =>
  createDeviceStorage(`feedbackPrompt:autoDismissed:${accountToken}`, z.boolean())

/**
 * Presents the feedback sheet once per account and device, on a return to home from another tab. Waits while another
 * sheet is open, above which iOS would not show it.
 */
export function useFeedbackAutoPresent(
  surface: FeedbackSurface,
  { skip = false }: { skip?: boolean } = {},
  screen = 'new_ui_home',
) {
  const { open, hide, ...sheet } = useFeedbackSheet({
    feedback_surface: surface,
    feedback_screen: screen,
    feedback_trigger: 'auto_present',
  })
  const { hasPresentedModal } = useModalPresentation()
  const newUI = useNewUI()
  const isEnabled = useHasFeatureFlag(FEEDBACK_FLAG) && newUI
  const accountToken = useSessionData().sessionInfo?.account.token

  // Both hold an account's token, so that neither applies to the next account.
  const [unaskedAccount, setUnaskedAccount] = useState<string>()
  const [armedAccount, setArmedAccount] = useState<string>()
  const canPresent = isEnabled && accountToken !== undefined && unaskedAccount === accountToken

  // Setting state during render makes React render again before effects run, so no timer starts
  // for an account that may no longer be asked. The check for undefined keeps this from looping.
  if (armedAccount !== undefined && !(canPresent && armedAccount === accountToken)) setArmedAccount(undefined)
  if (!isEnabled && sheet.sheetVisible) hide()

  useEffect(() => {
    if (!accountToken) return
    // The cleanup clears this flag, so a read that ends after an account change or unmount is
    // ignored.
    let isCurrent = true
    const read = async () => {
      const wasPresented = await presentedMark(accountToken).read(false)
      if (isCurrent && !wasPresented) setUnaskedAccount(accountToken)
    }
    void read()
    return () => void (isCurrent = false)
  }, [accountToken])

  const present = () => {
    if (canPresent) setArmedAccount(accountToken)
  }
  const cancel = () => setArmedAccount(undefined)
  // The ref lets the effects below use the newest functions without depending on them. As
  // dependencies they would change on each render, which would cancel the arming and restart the
  // timer.
  const latest = useLatest({ present, cancel, open })

  const takeReturn = useTabReturn('home')
  useFocusEffect(
    useCallback(() => {
      if (takeReturn()) latest.current.present()
      return () => latest.current.cancel()
    }, [takeReturn, latest]),
  )

  useEffect(() => {
    // Blocking does not disarm. If another sheet opens 300 ms into the wait, the timer is cleared,
    // and a full 500 ms starts once that sheet is gone.
    if (armedAccount === undefined || skip || hasPresentedModal) return
    const timer = setTimeout(() => {
      // Ends eligibility in memory, so the next render disarms and a later return cannot ask again
      // even if the write below fails.
      setUnaskedAccount(undefined)
      presentedMark(armedAccount)
        .update(true)
        .catch(() => undefined)
      latest.current.open()
    }, delayMs)
    return () => clearTimeout(timer)
  }, [armedAccount, skip, hasPresentedModal, latest])

  return { ...sheet, present, cancel }
}
