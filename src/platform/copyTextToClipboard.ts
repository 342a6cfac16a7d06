import { requireOptionalNativeModule } from 'expo'
import { setStringAsync } from 'expo-clipboard'

/** Marks the copied text as sensitive, which expo-clipboard cannot. Null where a build or platform lacks it. */
const SensitiveClipboard = requireOptionalNativeModule<{ setString: (text: string) => Promise<void> }>(
  'SensitiveClipboard',
)

/** Rejects when the text did not reach the clipboard. */
export default async function copyTextToClipboard(
  text: string,
  { sensitive = false }: { sensitive?: boolean } = {},
): Promise<void> {
  if (sensitive && SensitiveClipboard) return SensitiveClipboard.setString(text)
  if (!(await setStringAsync(text))) throw new Error('The clipboard refused the text')
}
