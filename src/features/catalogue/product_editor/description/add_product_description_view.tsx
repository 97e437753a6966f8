import { useEffect, useRef } from 'preact/hooks'
import { Page } from '../../../../app/page'
import type { ScreenArguments } from '../../../../app/screens'
import { usePageState } from '../../../../app/use_page_state'
import { BarSaveButton } from '../selling/bar_save_button'
import './add_product_description_view.css'
import { DescriptionState } from './description_state'
import { DescriptionToolbar } from './description_toolbar'

export function AddProductDescription({ description }: ScreenArguments<'AddProductDescription'>) {
  const state = usePageState('AddProductDescription', page => new DescriptionState(page, description))
  const text = useRef<HTMLDivElement>(null)
  useEffect(() => state.openIn(text.current!), [state])
  const editor = state.editor.value
  return (
    <Page title="পণ্যের বর্ণনা" actions={<BarSaveButton onClick={state.save} />}>
      <div class="add-product-description">
        {editor && <DescriptionToolbar editor={editor} step={state.step.value} />}
        {editor?.isEmpty && <p class="add-product-description-hint">এখানে লিখুন...</p>}
        <div ref={text} class="add-product-description-text" />
      </div>
    </Page>
  )
}
