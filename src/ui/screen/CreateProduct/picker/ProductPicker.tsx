/*
 * Shows a searchable, paged list of products under a sticky search box. Typed text settles for 400
 * ms before it reaches usePickerProducts, whose products then pass shouldShowProduct and become
 * rows of a single list section, next to rows that stand for the header, the loading state and the
 * empty state. A failure of the query is shown under the list and can be retried. Paging runs from
 * two places, the end of the scroll and useFilledScreen, and both use the handler from
 * useNextPage.
 */
import type { OpenapiGetV1ProductsInput } from '@contracts/v1.generated'
import { type ReactElement, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { Surface } from '@/design-system/classic/Surface'
import { ProductIcon } from '@/design-system/icons/icons'
import { spacing } from '@/design-system/theme/spacing'
import { EmptyComponent } from '@/ui/kit/EmptyComponent'
import { FetchingMoreIndicator } from '@/ui/kit/FetchingMoreIndicator'
import { useFilledScreen } from '@/ui/kit/list/useFilledScreen'
import { useNextPage } from '@/ui/kit/list/useNextPage'
import { LoadingScreen } from '@/ui/kit/LoadingScreen'
import LumoSectionList from '@/ui/kit/LumoSectionList'
import { MessageScreen } from '@/ui/kit/MessageScreen'
import { SearchBox } from '@/ui/kit/SearchBox'
import { useDebouncedText } from '@/utils/useDebouncedText'
import { ProductCard, ProductRow } from './pickerRows'
import { type PickerProduct, usePickerProducts } from './usePickerProducts'

export type ProductPickerProps = {
  /** Scrolls away with the list; the search box below it stays. */
  heading?: string
  searchPlaceholder?: string
  headerContent?: ReactElement
  /** Stays below the list. */
  footer?: ReactElement
  /** Replaces the built-in rows. */
  renderItem?: (product: PickerProduct) => ReactElement
  /**
   * Goes to the built-in rows alone; what renderItem returns must handle its own presses.
   */
  onProductPress?: (product: PickerProduct) => void
  messages: {
    emptyStateHeading: string
    emptyStateMessage: string
    errorTitle: string
    errorSubtitle: string
  }
  /**
   * Runs on the phone after loading, so hidden products still take up places in a page.
   */
  shouldShowProduct?: (product: PickerProduct) => boolean
  rowStyle?: 'card' | 'list'
  /** Narrows the catalogue. It has no effect on a search. */
  productQueryInput?: OpenapiGetV1ProductsInput
  /** Lists only what has a price in this currency, given in lower case. */
  currencyFilter?: string
}

/**
 * A row without a product is one of the markers __header__, __loading__ or __empty__; the id
 * doubles as the list key.
 */
type Row = { id: string; product?: PickerProduct }

const searchDelayMs = 400

export function ProductPicker({
  heading,
  searchPlaceholder,
  headerContent,
  footer,
  renderItem,
  onProductPress,
  messages,
  shouldShowProduct = () => true,
  rowStyle = 'card',
  productQueryInput,
  currencyFilter,
}: ProductPickerProps) {
  const [text, setText] = useState('')
  const settledText = useDebouncedText(text, searchDelayMs)
  const source = usePickerProducts({ text: settledText, currencyFilter, productQueryInput })
  const { data, loading, error, refetch, fetchingMore } = source
  const products = source.products.filter(shouldShowProduct)
  const { onEndReached, failureFooter } = useNextPage(source)
  const isEmpty = products.length === 0
  const hasFailed = Boolean(error) && !loading
  // rowCount is what the filters left, loaded what the query returned: with 20 loaded and 3 shown,
  // a next page of hidden products changes loaded and leaves rowCount at 3. After a failure the
  // handler is withheld, so filling the screen does not repeat a failing request.
  useFilledScreen({
    rowCount: products.length,
    search: `${currencyFilter} ${settledText}`,
    loaded: loading ? undefined : data?.length,
    onEndReached: hasFailed ? undefined : onEndReached,
  })

  // While further pages load and nothing has matched yet, this gives the loading row, because the
  // empty text would claim a result too early. A failure gives no row, as its own message already
  // explains the bare list.
  const getPlaceholder = (): Row[] => {
    if (!isEmpty || hasFailed || failureFooter) return []
    return [{ id: loading || fetchingMore ? '__loading__' : '__empty__' }]
  }
  const rows: Row[] = [
    ...(headerContent ? [{ id: '__header__' }] : []),
    ...products.map((product) => ({ id: product.id, product })),
    ...getPlaceholder(),
  ]

  const renderRow = ({ id, product }: Row) => {
    // The markers come first; whatever then lacks a product is the empty state.
    if (id === '__header__') return headerContent ?? null
    if (id === '__loading__') return <LoadingScreen />
    if (!product) {
      return (
        <View style={styles.empty}>
          <EmptyComponent
            icon={ProductIcon}
            title={messages.emptyStateHeading}
            subtitle={messages.emptyStateMessage}
          />
        </View>
      )
    }
    if (renderItem) return renderItem(product)
    const BuiltInRow = rowStyle === 'list' ? ProductRow : ProductCard
    return <BuiltInRow product={product} onPress={onProductPress && (() => onProductPress(product))} />
  }

  // The indicator for further pages needs at least one product above it; on a bare list the
  // loading row already does that job.
  return (
    <Surface fill>
      <LumoSectionList<Row>
        sections={[{ data: rows }]}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => renderRow(item)}
        stickySectionHeadersEnabled
        renderSectionHeader={() => (
          <Surface style={styles.search}>
            <SearchBox placeholder={searchPlaceholder} value={text} onChangeText={setText} />
          </Surface>
        )}
        ListHeaderComponent={heading ? <ListHeader heading={heading} /> : null}
        ListFooterComponent={
          fetchingMore && !isEmpty ? (
            <FetchingMoreIndicator testID="fetching-more-indicator" />
          ) : (
            failureFooter
          )
        }
        onEndReachedThreshold={0.75}
        onEndReached={onEndReached}
        contentContainerStyle={isEmpty && styles.stretched}
        style={styles.list}
      />
      {hasFailed && (
        <View style={isEmpty ? styles.failure : styles.failureBelowRows}>
          <MessageScreen
            type="error"
            title={messages.errorTitle}
            subtitle={messages.errorSubtitle}
            onActionPressed={() => void refetch()}
          />
        </View>
      )}
      {footer}
    </Surface>
  )
}

function ListHeader({ heading }: { heading: string }) {
  return (
    <LumoText accessibilityRole="header" typography="heading.large" color="color.text" style={styles.heading}>
      {heading}
    </LumoText>
  )
}

/**
 * On a bare list the failure takes three quarters of the height it shares with the list, flex 3
 * against 1; below rows the two get half each.
 */
const styles = StyleSheet.create({
  list: { flex: 1 },
  stretched: { flexGrow: 1 },
  heading: { paddingHorizontal: spacing(2), paddingTop: spacing(2), textAlign: 'center' },
  search: { paddingHorizontal: spacing(2), paddingVertical: spacing(1.5) },
  empty: { flex: 1, minHeight: 400 },
  failure: { flex: 3 },
  failureBelowRows: { flex: 1 },
})
