/*
 * Gives a component the app's dispatch, or one that ignores every action where there is no
 * provider.
 */
import { useContext } from 'react'
import type { AppDispatch } from './AppAction'
import { AppStateContext } from './AppStateContext'

/**
 * Shared by all callers, so its identity stays the same between renders and does not rerun effects
 * that depend on it.
 */
const ignore: AppDispatch = () => undefined

export const useOptionalAppDispatch = (): AppDispatch => useContext(AppStateContext)?.dispatch ?? ignore
