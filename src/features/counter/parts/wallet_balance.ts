import { ApiFailure } from '../../../common/api/api_failure'
import { readNumber } from '../../../common/formats/amounts'
import { PlatformConnection } from '../../../common/host/platform_connection'

/**
 * Returns true if the balance is above 1 taka, which an SMS needs. Throws the message for the owner if it is
 * lower, or if the host's answer is empty. Returns false if the answer isn't a number: the balance is unknown
 * then, so nothing may be sent and no message shown.
 */
export async function assertSmsBalance(): Promise<boolean> {
  const balance = String((await new PlatformConnection().getData('get_wallet_balance')) ?? '')
  const amount = readNumber(balance)
  if (balance === '' || (amount !== undefined && amount <= 1)) {
    throw new ApiFailure('দুঃখিত, এসএমএস পাঠানোর জন্য পর্যাপ্ত ব্যালান্স নেই!')
  }
  return amount !== undefined
}
