import type { NativeStackNavigationOptions } from 'expo-router'
import type { ComponentType } from 'react'
import { router } from '@/navigation/router'
import { useNewUI } from '@/session/access/useNewUI'
import { useCurrentAccount } from '@/session/records/CurrentSessionProvider'
import { HeaderAccountButton } from '@/ui/headers/HeaderAccountButton'
import type { PagesHeaderProps } from '@/ui/headers/PagesHeader'
import { RootTabHeader2026 } from '@/ui/headers/RootTabHeader2026'
import { useIntl } from '@wisp/intl'
import { stackMessages } from './stackMessages'
import { useRootTabCreateActions } from './useRootTabCreateActions'
import { useRootTabScreenOptions } from './useRootTabScreenOptions'

const openActivity = () => router.push('/(signedIn)/(merchant_root)/recentActivity')

const headerLeft = () => <HeaderAccountButton />

/**
 * What the stacks of all root tabs have in common: their options, and the headers of their first screen. The router finds
 * a stack's screens by their files, so a layout declares only those with options of their own.
 */
export function useRootTabStack() {
  const intl = useIntl()
  const account = useCurrentAccount()
  const newUI = useNewUI()
  const createMenuItems = useRootTabCreateActions()
  const screenOptions = useRootTabScreenOptions({ newUI, createMenuItems })

  const header = () => (
    <RootTabHeader2026 account={account} createMenuItems={createMenuItems} onActivityPress={openActivity} />
  )
  const indexOptions: NativeStackNavigationOptions = { headerLeft, ...(newUI && { header }) }

  /** Replaces `indexOptions` for a first screen with several pages, whose tabs the 2026 look shows in the header. */
  const getPagesOptions = (Header: ComponentType<PagesHeaderProps>): NativeStackNavigationOptions => ({
    headerLeft,
    ...(newUI && {
      header: ({ back, navigation }) => <Header onBack={back && (() => navigation.goBack())} />,
    }),
  })
  const titled = (name: keyof typeof stackMessages) => ({ title: intl.formatMessage(stackMessages[name]) })
  return { account, newUI, screenOptions, indexOptions, getPagesOptions, titled }
}
