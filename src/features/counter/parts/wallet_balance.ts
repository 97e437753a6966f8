import { ApiFailure } from '../../../common/api/api_failure'
import { readNumber } from '../../../common/formats/amounts'
import { PlatformConnection } from '../../../common/host/platform_connection'

/**
 * Throws if the balance is too low for an SMS: it has to be above 1 taka. An empty answer from the host
 * counts as too low. Returns false for any other answer that isn't a number. Nothing may be sent then, but
 * the owner must not read that the balance is too low.
 */
export async function assertSmsBalance(): Promise<boolean> {
  const balance = String((await new PlatformConnection().getData('get_wallet_balance')) ?? '')
  const amount = readNumber(balance)
  if (balance === '' || (amount !== undefined && amount <= 1)) {
    throw new ApiFailure('দুঃখিত, এসএমএস পাঠানোর জন্য পর্যাপ্ত ব্যালান্স নেই!')
  }
  return amount !== undefined
}
