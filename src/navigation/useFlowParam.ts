import { useNavigation } from 'expo-router'
import { useRoute } from 'expo-router/react-navigation'
import { useState } from 'react'

/**
 * For a flow's layout: a param that the flow was opened with, read once. After a reload the layout has no params: they
 * are in the state that its stack will start from.
 */
export function useFlowParam(name: string): string | undefined {
  const { key, params } = useRoute()
  const navigation = useNavigation()
  return useState(() => {
    const step = navigation
      .getState()
      ?.routes.find((route) => route.key === key)
      ?.state?.routes.at(-1)
    const value = { ...step?.params, ...params }[name as never] as unknown
    return typeof value === 'string' ? value : undefined
  })[0]
}
