import { openScreen } from '../../../app/open_screen'
import type { Handle } from '../../../app/page_stack'
import { askBeforeLeaving } from '../../../common/ui/form/ask_before_leaving'
import { FieldForm } from '../../../common/ui/form/field_form'
import type { Loaded } from '../../../common/ui/loaded'
import { OneChange } from '../../../common/ui/one_change'
import { hasDynamicForm, sectionKey } from '../data/application_urls'
import type { FieldDescription } from '../data/field_description'
import { SectionRepository } from '../data/section_repository'
import { PaymentFailures } from '../parts/payment_failures'
import { openSavedDialog } from '../parts/saved_dialog'
import { Answers } from './answers'
import { DocumentState } from './document_state'
import { DropDownState } from './drop_down_state'
import { DateFieldState, LocationState, TextFieldState } from './field_states'
import type { SectionParts } from './section_parts'

export interface OpenedSection {
  title?: string
  gatewayKey: string
  categoryCode: string
  categoryId: number
}

/** The result of a section that was closed when the checklist below may be out of date. */
export interface SectionResult {
  /** True if the owner wants to continue with the next section. */
  goesOn: boolean
  /** Resolves when the last pictures are uploaded, and rejects if one fails. */
  uploads: Promise<unknown>
}

/** A header has no state, only its description. */
export type FieldState =
  FieldDescription | TextFieldState | DateFieldState | DropDownState | DocumentState | LocationState

/** The minimum duration of saving in milliseconds. The success dialog would otherwise open too fast. */
const minimumDuration = 500

/** The state of the page with one section of an application. The back-end decides which fields it has. */
export class SectionState {
  readonly fields: Loaded<FieldState[]>
  readonly form = new FieldForm()
  readonly #parts: SectionParts
  readonly #repository = new SectionRepository()
  readonly #saving: OneChange
  /** True once answers were sent, even if the reply got lost, or a new checklist was opened. */
  #isChecklistOutdated = false

  constructor(
    private readonly page: Handle<SectionResult>,
    private readonly section: OpenedSection,
  ) {
    const { gatewayKey: key, categoryCode, categoryId } = section
    const isDynamicForm = hasDynamicForm(key)
    const reference = { key, category_code: sectionKey(key, categoryCode, categoryId) }
    const failures = new PaymentFailures(page)
    this.#parts = { page, reference, answers: new Answers(), failures, isDynamicForm, form: this.form }
    this.fields = failures.loaded(() => this.#load())
    this.#saving = new OneChange({ onFailure: failures.showAndLeave })
    askBeforeLeaving(page, this.form, this.#leave)
  }

  save = async () => {
    if (!this.fields.value.peek() || this.#saving.isRunning) return
    const isComplete = this.#enterLines()
    // Shows the errors in the fields.
    this.form.validate()
    if (!isComplete) return
    if (this.section.categoryCode === 'documents') await this.#goOnWithDocuments()
    else if ((await this.#saving.run(() => this.#send())) && this.page.isOpen) {
      await openSavedDialog('large').result
      this.page.close({ goesOn: true, uploads: Promise.resolve() })
    }
  }

  get #fields(): FieldState[] {
    return this.fields.value.peek() ?? []
  }

  get #documents(): DocumentState[] {
    return this.#fields.filter(field => field instanceof DocumentState)
  }

  /** Resolves when all pictures are uploaded. */
  get #uploads(): Promise<unknown> {
    return Promise.all(this.#documents.map(({ upload }) => upload))
  }

  #leave = () => {
    const isOld = this.#isChecklistOutdated || this.#documents.some(document => document.isSent)
    this.page.close(isOld ? { goesOn: false, uploads: this.#uploads } : undefined)
  }

  async #load(): Promise<FieldState[]> {
    const items = await this.#repository.getFields(this.#parts.reference)
    return items.map(item => stateOf(item, this.#parts))
  }

  /** Stores all valid answers. Returns false if there are invalid ones too. */
  #enterLines(): boolean {
    const refused = this.#fields
      .filter(field => field instanceof TextFieldState || field instanceof DateFieldState)
      .filter(({ item, text }) => !this.#parts.answers.enter(item, text.peek()))
    return refused.length === 0
  }

  /**
   * Opens a new checklist once all pictures are uploaded. There are no other answers to save, and the
   * checklist shows which documents are still missing.
   */
  async #goOnWithDocuments() {
    const isWaiting = this.#documents.some(({ upload }) => upload)
    if (isWaiting && !(await this.#saving.run(() => this.#uploads))) return
    if (!this.page.isOpen) return
    this.#isChecklistOutdated = true
    const { key: gatewayKey, category_code: lastSection } = this.#parts.reference
    openScreen('ScreenProvideInfoList', { gatewayKey, fromBusinessProfile: false, lastSection })
  }

  async #send() {
    const pause = new Promise(resolve => setTimeout(resolve, minimumDuration))
    await this.#uploads
    this.#isChecklistOutdated = true
    await this.#repository.saveAnswers(this.#parts.reference, this.#parts.answers.values)
    await pause
  }
}

function stateOf(item: FieldDescription, parts: SectionParts): FieldState {
  switch (item.input_type) {
    case 'header':
      return item
    case 'dropdown':
      return new DropDownState(item, parts)
    case 'date_picker':
      return new DateFieldState(item)
    case 'division_district_thana':
      return new LocationState(item, parts)
    case 'document':
      return new DocumentState(item, parts)
    default:
      return new TextFieldState(item)
  }
}
