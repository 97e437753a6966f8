import { mainService } from '../../../common/api/addresses'
import { formOf } from '../../../common/api/form_and_query'
import { real } from '../../../common/api/json_text'
import { PosClient } from '../../../common/api/pos_client'
import { requireAccepted } from '../../../common/api/require_accepted'

interface BalanceAdjustment {
  /** The difference between the old and the new balance, never negative. */
  amount: number
  from_account_key: string
  to_account_key: string
  /** In the format 2025-07-01 10:20:30. */
  date: string
  amount_cleared: number
}

export class BalanceAdjustmentRepository {
  /**
   * Books the difference as an income or an expense. Uses `PosClient`, the only client that
   * this path answers.
   */
  async adjust(adjustment: BalanceAdjustment, type: 'income' | 'expense') {
    const { amount, from_account_key, to_account_key, date, amount_cleared } = adjustment
    const form = formOf({
      amount: real(amount),
      from_account_key,
      to_account_key,
      date,
      amount_cleared: real(amount_cleared),
    })
    requireAccepted(await PosClient.post(mainService`v2/accounting/${type}`, undefined, form))
  }
}
