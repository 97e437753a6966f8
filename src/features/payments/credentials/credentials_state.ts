import { type Signal, signal } from '@preact/signals'
import type { Handle } from '../../../app/page_stack'
import { mayHaveSucceeded } from '../../../common/api/api_failure'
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
  /** The help text below the field. It is removed when the field is refused, to leave only the error. */
  help: Signal<string>
}

/**
 * The state of the form for the owner's credentials at a gateway. The back-end tests them before it saves
 * them.
 */
export class CredentialsState {
  readonly credentials: Loaded<Credential[]>
  readonly form = new FieldForm()
  /** The texts by field id, in the order in which they were first entered. */
  readonly #entered = new Map<string, string>()
  readonly #repository = new CredentialsRepository()
  readonly #saving: OneChange
  #isAnswerLost = false

  constructor(
    private readonly page: Handle<'saved' | 'lost'>,
    private readonly account: GatewayAccount,
  ) {
    const failures = new PaymentFailures(page)
    this.credentials = failures.loaded(() => this.#load())
    this.#saving = new OneChange({
      onFailure: error => {
        this.#isAnswerLost ||= mayHaveSucceeded(error)
        failures.showAndLeave(error)
      },
    })
    askBeforeLeaving(page, this.form, () => page.close(this.#isAnswerLost ? 'lost' : undefined))
  }

  save = async () => {
    const credentials = this.credentials.value.peek()
    if (!credentials || this.#saving.isRunning) return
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
    const isRight = await this.#saving.run(() => this.#repository.save(gatewayKey, gatewayId, this.#entered))
    if (isRight === undefined || !this.page.isOpen) return
    if (isRight) {
      await openSavedDialog('medium').result
      this.page.close('saved')
    } else if (await openWrongDataDialog().result) await this.#send()
  }
}

/** Returns the error of an empty field. Every field is required, whatever the gateway says. */
export function credentialError({ input_type, error }: CredentialField, text: string): string | undefined {
  if (text) return undefined
  if (input_type === 'text') return error ?? 'SSL গেটওয়েতে ব্যবহৃত ID লিখুন'
  if (input_type === 'password') return error ?? 'SSL গেটওয়েতে ব্যবহৃত পাসওয়ার্ডটি লিখুন'
  return 'SSL গেটওয়েতে ব্যবহৃত ইনপুট দিন'
}
