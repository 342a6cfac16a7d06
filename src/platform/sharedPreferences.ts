import { requireOptionalNativeModule } from 'expo'
import type { SharedPreferences as Module } from './sharedPreferences.types'

/** Null where the platform lacks it. */
export const SharedPreferences = requireOptionalNativeModule<Module>('SharedPreferences')
