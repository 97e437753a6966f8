import { Page } from '../../../app/page'
import { usePageState } from '../../../app/use_page_state'
import { LoadedView } from '../../../common/ui/loaded_view'
import { OneLineBar } from '../parts/one_line_bar'
import { SurveyState } from './survey_state'
import './survey_view.css'

/** Asks a few questions about the shop, each with a choice of answers. */
export function Survey() {
  const state = usePageState('SurveyView', page => new SurveyState(page))
  return (
    <Page bar={<OneLineBar title="তথ্য প্রদান" />}>
      <LoadedView of={state.questions}>{() => <Question state={state} />}</LoadedView>
    </Page>
  )
}

function Question({ state }: { state: SurveyState }) {
  const { question, description, option = [] } = state.current.value ?? {}
  return (
    <div class="survey">
      <h2>{question}</h2>
      {description && <p>{description}</p>}
      {option.map(choice => (
        <button key={choice} type="button" class="survey-choice" onClick={() => state.answer(choice)}>
          {choice}
        </button>
      ))}
    </div>
  )
}
