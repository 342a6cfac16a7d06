/*
 * Declares the progress and completion texts that the switching overlay shows.
 */
import { message } from '@wisp/intl'

/**
 * The placeholder names differ: switchedTo expects nickname, while both environment texts expect
 * name. Toggling test mode has only a progress text.
 */
export const switchingMessages = {
  switchingAccounts: message({
    id: 'tillbook_app.account_switch.switching_accounts',
    defaultMessage: 'Switching accounts',
  }),
  switchedTo: message({
    id: 'tillbook_app.account_switch.switched_to',
    defaultMessage: 'Switched to {nickname}',
  }),
  togglingTestMode: message({
    id: 'tillbook_app.account_switch.toggling_test_mode',
    defaultMessage: 'Switching mode',
  }),
  switchingEnvironment: message({
    id: 'tillbook_app.environment_switch.switching',
    defaultMessage: 'Switching to {name}',
  }),
  switchedEnvironment: message({
    id: 'tillbook_app.environment_switch.switched',
    defaultMessage: 'Switched to {name}',
  }),
}
