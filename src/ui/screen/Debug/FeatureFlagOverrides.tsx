/*
 * Lists the feature flags by section with a search box and lets each one be overridden for the
 * signed-in account. A row combines two sources: the enabled flags, taken as the server's value,
 * and the stored overrides, which win when present. Switches write to the override store, and the
 * rows are drawn from what its hook returns, so no copy of the overrides is kept in the component.
 * Only the search text is local state.
 */
import { Fragment, useState } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { wispColor } from '@/design-system/classic/wispColor'
import { spacing } from '@/design-system/theme/spacing'
import { useTheme } from '@/design-system/theme/useTheme'
import { FeatureFlagEntries } from '@/session/access/FeatureFlags'
import { clearAllOverrides, setFlagOverride, useFeatureFlagOverrides } from '@/session/access/flagOverrides'
import { useFeatureFlagV2 } from '@/session/access/useFeatureFlagV2'
import { useSessionData } from '@/session/records/useSession'
import LumoButton from '@/ui/kit/LumoButton'
import LumoSwitch from '@/ui/kit/LumoSwitch'
import { SearchBox } from '@/ui/kit/SearchBox'
import SettingsDivider from '@/ui/kit/settings/SettingsDivider'
import { SettingsScreen } from '@/ui/kit/settings/SettingsScreen'
import SettingsSection from '@/ui/kit/settings/SettingsSection'

type Entry = (typeof FeatureFlagEntries)[number]

/**
 * Matches the query against label or flag name, ignoring case; an empty query keeps everything.
 * Sections without a match don't appear at all, so an empty result means that no flag matched.
 */
function groupBySection(entries: readonly Entry[], query: string) {
  const matches = (text: string) => text.toLowerCase().includes(query.toLowerCase())
  // The filter makes a new array, so the sort leaves the shared list of entries untouched.
  const kept = entries
    .filter(({ label, flag }) => matches(label) || matches(flag))
    .sort((a, b) => a.label.localeCompare(b.label))
  // The Set reduces the sections to one of each. Filtering kept again for each section preserves
  // the order by label.
  return [...new Set(kept.map(({ section }) => section))]
    .sort((a, b) => a.localeCompare(b))
    .map((title) => ({ title, entries: kept.filter(({ section }) => section === title) }))
}

/** Forces flags on or off for the current account, on this phone only. */
export function FeatureFlagOverrides() {
  const accountId = useSessionData().sessionInfo?.account.token
  const { enabledFlags } = useFeatureFlagV2()
  const allOverrides = useFeatureFlagOverrides()
  const [query, setQuery] = useState('')

  // Comes after the hooks, which must run in the same order on each render. Overrides are stored
  // by account, so without one there is nothing to read or write.
  if (!accountId) {
    return (
      <SettingsScreen>
        <Notice text="Sign in to manage feature flag overrides." />
      </SettingsScreen>
    )
  }

  // An account without overrides may have no record yet.
  const overrides = allOverrides[accountId] ?? {}
  // Counts all of the account's overrides, including those hidden by the search or missing from
  // the list of entries, because the clear button removes them too.
  const count = Object.keys(overrides).length
  const groups = groupBySection(FeatureFlagEntries, query)
  return (
    <SettingsScreen scrollViewProps={{ keyboardShouldPersistTaps: 'handled' }}>
      <View style={styles.tools}>
        <SearchBox placeholder="Filter flags..." value={query} onChangeText={setQuery} />
        {count > 0 && (
          <LumoButton
            testID="clear-all-overrides"
            type="secondary"
            size="small"
            label={`Clear all overrides (${count})`}
            onPress={() => void clearAllOverrides(accountId)}
          />
        )}
      </View>
      {groups.map(({ title, entries }) => (
        <SettingsSection key={title} title={title}>
          {entries.map((entry, index) => (
            <Fragment key={entry.flag}>
              {index > 0 && <SettingsDivider />}
              <FlagRow
                entry={entry}
                serverValue={enabledFlags.includes(entry.flag)}
                overrideValue={overrides[entry.flag]}
                accountId={accountId}
              />
            </Fragment>
          ))}
        </SettingsSection>
      ))}
      {groups.length === 0 && <Notice text="No flags match your search." />}
    </SettingsScreen>
  )
}

type FlagRowProps = {
  entry: Entry
  serverValue: boolean
  /**
   * Undefined means no override, whereas false is an override that forces the flag off.
   */
  overrideValue: boolean | undefined
  accountId: string
}

function FlagRow({ entry: { flag, label, localOnly }, serverValue, overrideValue, accountId }: FlagRowProps) {
  const { isDark } = useTheme()
  // Compared with undefined, not with the server's value. If the server later changes to the
  // forced value, the row is still marked and can still be reset.
  const isOverridden = overrideValue !== undefined
  // Null removes the override. With the server ON, switching off stores false and switching on
  // again removes it, so an override is only written when it differs. Reset uses the same path by
  // passing the server's value.
  const change = (value: boolean) =>
    void setFlagOverride(accountId, flag, value === serverValue ? null : value)
  // The switch falls back with ??, because || would let a forced false give way to a server value
  // of true. For a localOnly flag just the server text is hidden; the fallback works the same.
  return (
    <View style={styles.row}>
      <View style={styles.texts}>
        <View style={styles.line}>
          {isOverridden && (
            <View
              style={[
                styles.dot,
                { backgroundColor: wispColor('color.background.feedback.attention', isDark) },
              ]}
            />
          )}
          <LumoText typography="body.small.emphasized" color="color.text" style={styles.shrinks}>
            {label}
          </LumoText>
        </View>
        <LumoText typography="label.small" color="color.text.subdued">
          {flag}
        </LumoText>
        <View style={styles.line}>
          {!localOnly && (
            <LumoText typography="label.small" color="color.text.subdued">
              {`Server: ${serverValue ? 'ON' : 'OFF'}`}
            </LumoText>
          )}
          {isOverridden && (
            <Pressable
              accessibilityRole="button"
              accessibilityLabel={`Reset ${label} override`}
              hitSlop={spacing(1)}
              onPress={() => change(serverValue)}
            >
              <LumoText typography="label.small" color="color.text.action.primary">
                Reset
              </LumoText>
            </Pressable>
          )}
        </View>
      </View>
      <LumoSwitch
        testID={`flag-switch-${flag}`}
        accessibilityLabel={label}
        value={overrideValue ?? serverValue}
        onValueChange={change}
      />
    </View>
  )
}

/**
 * Shared by the signed-out message and the empty search result.
 */
function Notice({ text }: { text: string }) {
  return (
    <LumoText typography="body.medium" color="color.text.subdued" style={styles.notice}>
      {text}
    </LumoText>
  )
}

/**
 * The texts take the width left by the switch, and shrinks lets a long label wrap beside the dot
 * instead of pushing past it.
 */
const styles = StyleSheet.create({
  tools: { gap: spacing(1.5), paddingHorizontal: spacing(2), paddingTop: spacing(2) },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing(1.5),
    paddingHorizontal: spacing(2),
    paddingVertical: spacing(1.5),
  },
  texts: { flex: 1, gap: spacing(0.25) },
  line: { flexDirection: 'row', alignItems: 'center', gap: spacing(1) },
  shrinks: { flexShrink: 1 },
  dot: { width: 8, height: 8, borderRadius: 4 },
  notice: { textAlign: 'center', padding: spacing(4) },
})
