import { ApiFailure } from '../../../common/api/api_failure'
import { readNumber } from '../../../common/formats/amounts'
import { PlatformConnection } from '../../../common/host/platform_connection'

/**
 * Fails when the shop can't pay for an SMS: one taka is not enough. False when the host's answer is no number: then nothing
 * may be sent, nor may the owner hear that his balance is too low.
 */
export async function insistOnBalance(): Promise<boolean> {
  const balance = String((await new PlatformConnection().getData('get_wallet_balance')) ?? '')
  const amount = readNumber(balance)
  if (balance === '' || (amount !== undefined && amount <= 1)) {
    throw new ApiFailure('দুঃখিত, এসএমএস পাঠানোর জন্য পর্যাপ্ত ব্যালান্স নেই!')
  }
  return amount !== undefined
}
