/*
 * Loads one account's push preferences, lays the user's recent flips over them and sends those
 * flips to the server. A flip goes from togglePreference into the push switches, which publish it
 * to localValues at once and later call save; save runs send, which reads the current row and
 * posts it back with the new push value. The sections are derived on each render from the fetched
 * data and localValues. A saved flip leaves the overlay once a refresh that began after it was
 * saved succeeds.
 */
import { randomUUID } from 'expo-crypto'
import { useEffect, useState } from 'react'
import { useAnalytics } from '@/analytics/useAnalytics'
import { reportQueryError } from '@/transport/errors/reportQueryError'
import { useV1LazyQuery } from '@wisp/data/v1/useV1LazyQuery'
import { createPushSwitches, type LocalValues } from './createPushSwitches'
import useCommunicationPreferencesV2Query, {
  communicationPreferencesV2Query,
} from './useCommunicationPreferencesV2Query'
import type { CommunicationPreferencesV2Query } from './useCommunicationPreferencesV2Query.generated'
import useUpdateCommunicationPreferencesMutation from './useUpdateCommunicationPreferencesMutation'

type ParentSection = NonNullable<
  CommunicationPreferencesV2Query['ajaxCommunicationPreferencesV2']
>['data'][number]

/**
 * The title can be a plain string because toSections drops rows without one.
 */
export type NotificationPreference = ParentSection['rows'][number] & { title: string }
export type NotificationPreferenceSection = { title: string; preferences: NotificationPreference[] }

function toSections(
  parents: readonly ParentSection[],
  localValues: LocalValues,
): NotificationPreferenceSection[] {
  // A local false must win over a fetched true, which is why the fallback is ?? and not ||.
  // Sections left with no rows are removed, so an empty result means there is nothing to switch.
  return parents
    .map(({ parentSection, rows }) => ({
      title: parentSection,
      preferences: rows.flatMap(({ title, ...row }) =>
        row.mobilePushAvailable && title
          ? { ...row, title, mobilePushEnabled: localValues.get(row.id)?.enabled ?? row.mobilePushEnabled }
          : [],
      ),
    }))
    .filter(({ preferences }) => preferences.length > 0)
}

/** The user's push preferences in one account, which must stay the same while the caller is mounted. */
export function useNotificationPreferences(accountId: string) {
  const { track } = useAnalytics()
  const { data, loading, error, refetch } = useCommunicationPreferencesV2Query({
    variables: { input: {}, v1Context: { accountId } },
    fetchPolicy: 'network-only',
    component: 'useNotificationPreferences',
  })
  // The server takes all channels at once, and SMS and e-mail may have been changed elsewhere. Not `refetch`, which ends
  // when the page is left.
  const [readLatest] = useV1LazyQuery(communicationPreferencesV2Query, {
    fetchPolicy: 'no-cache',
    component: 'useNotificationPreferences',
  })
  const [update] = useUpdateCommunicationPreferencesMutation()
  const [refreshing, setRefreshing] = useState(false)
  const [localValues, setLocalValues] = useState<LocalValues>(new Map())
  // Created once per mount with the account id of that moment. A later id would not reach these
  // switches, and flips would be queued under the wrong account.
  const [switches] = useState(() => createPushSwitches(accountId, setLocalValues))
  const sections = toSections(data?.ajaxCommunicationPreferencesV2?.data ?? [], localValues)

  // Leaving must not drop a switch that was just flipped.
  useEffect(() => switches.sendWaiting, [switches])

  async function send(
    { id, communicationPreferenceRow }: NotificationPreference,
    enabled: boolean,
    isSignedIn: () => boolean,
  ): Promise<void> {
    const read = () => readLatest({ variables: { input: {}, v1Context: { accountId } } })
    // Opening another account ends all reads, but must not drop the switch.
    const latest = await read().catch((reset: unknown) => (isSignedIn() ? read() : Promise.reject(reset)))
    // A read can also fulfil with an error inside its result, so catching a rejection alone is not
    // enough.
    if (latest.error) throw latest.error
    const rows = latest.data?.ajaxCommunicationPreferencesV2?.data.flatMap((parent) => parent.rows)
    // Taken from the fresh read, since the preference passed in carries the SMS and e-mail values
    // of the page's last fetch.
    const row = rows?.find((each) => each.id === id)
    if (!row) throw new Error('The preference no longer exists')
    // Only the push value is new. If the fresh row has SMS on and e-mail off, switching push off
    // posts false, true, false.
    const change = {
      id,
      communication_preference_row: communicationPreferenceRow,
      mobile_push_enabled: enabled,
      sms_enabled: row.smsEnabled,
      email_enabled: row.emailEnabled,
    }
    // Each call gets a new idempotency key, so on, off and on again are not taken for repeats of
    // one request.
    const { error: failure } = await update({
      variables: {
        input: { communication_preferences: [change] },
        v1Context: { accountId },
        idempotencyKey: randomUUID(),
      },
    })
    if (failure) throw failure
  }

  // Turns a failure into false, as the switches require. They then forget the flip, unless a newer
  // one has replaced it, and the switch falls back to the last saved or fetched value.
  const save = (preference: NotificationPreference, enabled: boolean, isSignedIn: () => boolean) =>
    send(preference, enabled, isSignedIn).then(
      () => true,
      (failure: unknown) => {
        // A save cut short by a sign-out is dropped on purpose, so it is not reported.
        if (isSignedIn()) {
          reportQueryError('[NotificationPreferences] Failed to update preference', failure, {
            preference_kind: preference.communicationPreferenceRow,
          })
        }
        return false
      },
    )

  // Tracks each flip, although a quick burst is sent as one request: on, off, on within the send
  // delay gives three events and one update.
  function togglePreference(preference: NotificationPreference, enabled: boolean): void {
    switches.flip(preference.id, enabled, (isSignedIn) => save(preference, enabled, isSignedIn))
    const section = sections.find(({ preferences }) => preferences.some(({ id }) => id === preference.id))
    void track('notification_setting.toggled', {
      merchant_id: accountId,
      name: preference.communicationPreferenceRow,
      section_name: section?.title,
      enabled,
    })
  }

  async function onRefresh(): Promise<void> {
    setRefreshing(true)
    // Must come before the refetch, because it notes which saved values the response will include.
    // A flip accepted during the refetch stays on top of the result, and a failed refetch removes
    // nothing.
    const finishRefresh = switches.beginRefresh()
    const result = await refetch().catch(() => undefined)
    if (result && !result.error) finishRefresh()
    setRefreshing(false)
  }

  return { sections, loading, error, refreshing, onRefresh, togglePreference }
}
