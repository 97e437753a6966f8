import type { Handle } from '../../../../app/page_stack'
import { Loaded } from '../../../../common/ui/loaded'
import { type CashAccount, FormChoicesRepository } from '../../data/form_choices_repository'

export class SelectAccountState {
  readonly accounts: Loaded<readonly CashAccount[]>

  constructor(page: Handle<CashAccount>) {
    this.accounts = new Loaded<readonly CashAccount[]>(page, () =>
      new FormChoicesRepository().getCashAccounts(),
    )
  }
}
