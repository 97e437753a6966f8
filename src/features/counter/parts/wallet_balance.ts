import { readNumber } from '../../../common/formats/amounts'
import { PlatformConnection } from '../../../common/host/platform_connection'

export const noBalanceText = 'দুঃখিত, এসএমএস পাঠানোর জন্য পর্যাপ্ত ব্যালান্স নেই!'

/** Whether the shop can pay for an SMS: one taka is not enough. Nothing when the host's answer is no number. */
export async function hasWalletBalance(): Promise<boolean | undefined> {
  const balance = String((await new PlatformConnection().getData('get_wallet_balance')) ?? '')
  if (balance === '') return false
  const amount = readNumber(balance)
  return amount === undefined ? undefined : amount > 1
}
