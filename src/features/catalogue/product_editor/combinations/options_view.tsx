import { useEffect } from 'preact/hooks'
import { Page } from '../../../../app/page'
import type { ScreenArguments } from '../../../../app/screens'
import { usePageState } from '../../../../app/use_page_state'
import { IconButton } from '../../../../common/ui/buttons/icon_button'
import { PageButton } from '../../../../common/ui/buttons/page_button'
import { Labels } from '../../../../common/ui/labels'
import { AddLink } from '../selling/add_link'
import { mostOptions, OptionsState } from './options_state'
import { SuggestionField } from './suggestion_field'
import './options_view.css'

export function OptionsView(given: ScreenArguments<'VariationView'>) {
  const state = usePageState('VariationView', page => new OptionsState(page, given))
  useEffect(given.offers.askForOptions, [state])
  const options = state.options.value
  return (
    <Page
      title="ভেরিয়েশন যোগ করুন"
      footer={
        <PageButton label="এগিয়ে যান" enabled={options.length > 0 || state.hasEntry} onClick={state.goOn} />
      }
    >
      <div class="options">
        {options.length > 0 && <OptionList state={state} />}
        {options.length < mostOptions && <AddArea state={state} />}
      </div>
    </Page>
  )
}

function OptionList({ state }: { state: OptionsState }) {
  const options = state.options.value
  return (
    <>
      <h2 class="options-head">
        ভেরিয়েশন
        <span>{`${options.length}/${mostOptions}`}</span>
      </h2>
      {options.map((name, index) => (
        <div key={index} class="options-option">
          <span>#{index + 1}</span>
          <b>{name}</b>
          <IconButton
            path="assets/images/delete_red.svg"
            label={`${Labels.erase} ${name}`}
            onClick={() => state.remove(index)}
          />
        </div>
      ))}
    </>
  )
}

function AddArea({ state }: { state: OptionsState }) {
  if (state.options.value.length === 0) return <OptionEntry state={state} />
  if (!state.isAddLinkVisible.value) return <OptionEntry state={state} startsTyping />
  return <AddLink label="নতুন ভেরিয়েশন যোগ করুন" onClick={state.showEntry} />
}

interface OptionEntryProps {
  state: OptionsState
  startsTyping?: boolean
}

function OptionEntry({ state, startsTyping }: OptionEntryProps) {
  const type = (name: string) => {
    state.entry.value = name
  }
  return (
    <div class="options-entry">
      <h2>নতুন ভেরিয়েশন</h2>
      <div>
        <SuggestionField
          form={state.form}
          text={state.entry.value}
          label="ভেরিয়েশনের নাম"
          hint="যেমন - রং, সাইজ"
          suggestions={state.suggestionNames.value}
          startsTyping={startsTyping}
          onType={type}
          onPick={type}
        >
          {state.hasEntry && (
            <IconButton path="assets/images/pos/plus_green.svg" label={Labels.add} onClick={state.add} />
          )}
        </SuggestionField>
        <p>পণ্যের ধরন সমূহ</p>
      </div>
    </div>
  )
}
