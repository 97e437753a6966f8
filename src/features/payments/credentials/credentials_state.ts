import { type Signal, signal } from '@preact/signals'
import type { Handle } from '../../../app/page_stack'
import { mayBeMade } from '../../../common/api/api_failure'
import { openWrongDataDialog } from '../../../common/ui/dialogs/wrong_data_dialog'
import { askBeforeLeaving } from '../../../common/ui/form/ask_before_leaving'
import { FieldForm } from '../../../common/ui/form/field_form'
import type { Loaded } from '../../../common/ui/loaded'
import { OneChange } from '../../../common/ui/one_change'
import { type CredentialField, CredentialsRepository } from '../data/credentials_repository'
import { PaymentFailures } from '../parts/payment_failures'
import { openSavedDialog } from '../parts/saved_dialog'

export interface GatewayAccount {
  /** The gateway's name. */
  title: string
  gatewayKey: string
  gatewayId: string
}

interface Credential extends CredentialField {
  text: Signal<string>
  /** Goes for good when the field is refused, and leaves its place to the error. */
  help: Signal<string>
}

/** The merchant's credentials at a gateway. The back-end tries them out before it keeps them. */
export class CredentialsState {
  readonly credentials: Loaded<Credential[]>
  readonly form = new FieldForm()
  /** In the order in which they were first entered. */
  readonly #entered = new Map<string, string>()
  readonly #repository = new CredentialsRepository()
  readonly #saving: OneChange
  #isAnswerLost = false

  constructor(
    private readonly page: Handle<'saved' | 'lost'>,
    private readonly account: GatewayAccount,
  ) {
    const failures = new PaymentFailures(page)
    this.credentials = failures.needed(() => this.#load())
    this.#saving = new OneChange({
      onFailure: error => {
        this.#isAnswerLost ||= mayBeMade(error)
        failures.ofPage(error)
      },
    })
    askBeforeLeaving(page, this.form, () => page.close(this.#isAnswerLost ? 'lost' : undefined))
  }

  save = async () => {
    const credentials = this.credentials.value.peek()
    if (!credentials || this.#saving.isUnderWay) return
    for (const { id, text, help, input_type = '' } of credentials) {
      if (text.peek()) this.#entered.set(id, text.peek())
      else if (['text', 'password'].includes(input_type)) help.value = ''
    }
    this.form.validate()
    if (credentials.every(({ text }) => text.peek())) await this.#send()
  }

  async #load(): Promise<Credential[]> {
    const fields = await this.#repository.getFields(this.account.gatewayKey)
    return fields.map(field => ({ ...field, text: signal(field.data), help: signal(field.message) }))
  }

  async #send() {
    const { gatewayKey, gatewayId } = this.account
    const isRight = await this.#saving.make(() => this.#repository.save(gatewayKey, gatewayId, this.#entered))
    if (isRight === undefined || !this.page.isOpen) return
    if (isRight) {
      await openSavedDialog('medium').result
      this.page.close('saved')
    } else if (await openWrongDataDialog().result) await this.#send()
  }
}

/** Every one is needed, whatever the gateway says of it. */
export function credentialError({ input_type, error }: CredentialField, text: string): string | undefined {
  if (text) return undefined
  if (input_type === 'text') return error ?? 'SSL গেটওয়েতে ব্যবহৃত ID লিখুন'
  if (input_type === 'password') return error ?? 'SSL গেটওয়েতে ব্যবহৃত পাসওয়ার্ডটি লিখুন'
  return 'SSL গেটওয়েতে ব্যবহৃত ইনপুট দিন'
}
