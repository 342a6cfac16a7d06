import { Fragment, type ReactNode, useState } from 'react'

/** Opens a view of the section: one of its pages, or the view of the person with that id. */
type RequestView = (view: string, options?: { type?: string }) => void

export type ReviewSection = {
  name: string
  renderSection: (requestView: RequestView) => ReactNode
  loading: boolean
  /** What is still missing. */
  outstandingRequirements: readonly unknown[]
}

export type CreateCardReviewDetails = {
  sections: ReactNode[]
  canContinue: boolean
  focusedViewProps: {
    activeSection: ReviewSection | null
    activeSectionView: string | null
    activeSectionViewType: string | undefined
    closing: false
    /** Moves to another view of the open section. */
    handleRequestView: (view: string) => void
    /** Closes the view, or goes back to that of a person. */
    onClose: (options?: { personId?: string }) => void
  }
}

type CreateCardReviewDetailsHeadlessProps = {
  businessSection: ReviewSection
  personSection: ReviewSection
  children: (details: CreateCardReviewDetails) => ReactNode
}

/** A review of the business and the person before a card is created. Each section can open a view over the page. */
export function CreateCardReviewDetailsHeadless({
  businessSection,
  personSection,
  children,
}: CreateCardReviewDetailsHeadlessProps) {
  const sections = [businessSection, personSection]
  const [open, setOpen] = useState<{ section: string; view: string; type: string } | null>(null)
  return children({
    sections: sections.map(({ name, renderSection }) => (
      <Fragment key={name}>
        {renderSection((view, { type = 'singlePage' } = {}) => setOpen({ section: name, view, type }))}
      </Fragment>
    )),
    canContinue: sections.every(
      ({ loading, outstandingRequirements }) => !loading && outstandingRequirements.length === 0,
    ),
    focusedViewProps: {
      activeSection: sections.find(({ name }) => name === open?.section) ?? null,
      activeSectionView: open?.view ?? null,
      activeSectionViewType: open?.type,
      closing: false,
      handleRequestView: (view) => setOpen((current) => current && { ...current, view, type: 'singlePage' }),
      onClose: ({ personId } = {}) =>
        setOpen((current) => (current && personId ? { ...current, view: personId } : null)),
    },
  })
}
