import { act, screen } from '@testing-library/react-native'

/** Waits for the `WebPage` with this test id, and plays its page's part. */
export async function findWebPage(testID: string) {
  const find = () => screen.getByTestId(testID, { includeHiddenElements: true })
  await screen.findByTestId(testID, { includeHiddenElements: true })
  const { uri: url } = find().props.source as { uri: string }
  const emit = (handler: string, nativeEvent: object) =>
    act(() => void find().props[handler]({ nativeEvent, preventDefault: () => undefined }))
  return {
    url,
    load: (loaded = url, history: { canGoBack?: boolean } = {}) =>
      emit('onLoad', { url: loaded, ...history }),
    fail: (code: number) => emit('onError', { url, code }),
    /** As Android does when memory runs low. */
    endProcess: () => emit('onRenderProcessGone', { didCrash: false }),
    send: (name: string, message = '') => emit('onMessage', { url, data: JSON.stringify({ name, message }) }),
  }
}
