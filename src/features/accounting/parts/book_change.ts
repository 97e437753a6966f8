import { failureText, isOffline } from '../../../common/api/api_failure'
import type { Envelope } from '../../../common/api/envelope'
import { NetworkChecker } from '../../../common/api/network_checker'
import { Constants } from '../../../common/formats/constants'
import { OneChange } from '../../../common/ui/one_change'
import { LedgrinCommonUtil } from './ledgrin_common_util'

interface Heard {
  /** The back-end answered, but with another code than 200. */
  onRefusal?: (reply: Envelope) => void
  /** Takes the place of the dialog that tells of it. */
  showRefusal?: (reply: Envelope) => void
  /** There was no answer. */
  onFailure?: (message: string) => void
}

/**
 * What a form changes in the book, one change at a time. Whatever goes wrong is told in a dialog that leaves the form
 * as it is; until then the form doesn't go back.
 */
export class BookChange {
  readonly #change = new OneChange({ message: 'অপেক্ষা করুন...' })

  get isUnderWay() {
    return this.#change.isUnderWay
  }

  /** Gives the reply when the owner has read that it worked. */
  async make<Reply extends Envelope>(
    work: () => Promise<Reply>,
    success: string,
    heard: Heard = {},
  ): Promise<Reply | undefined> {
    const reply = await this.#send(work, heard)
    if (reply) await LedgrinCommonUtil.showSingleButtonDialog(success)
    return reply
  }

  async #send<Reply extends Envelope>(
    work: () => Promise<Reply>,
    { onRefusal, showRefusal = showInDialog, onFailure }: Heard,
  ) {
    const send = async () => {
      await NetworkChecker.instance.insist()
      return work()
    }
    const reply = (await this.#change.make(send, error => {
      if (isOffline(error)) return LedgrinCommonUtil.showNoInternetDialog()
      onFailure?.(failureText(error))
      LedgrinCommonUtil.somethingWentWrongDialog(failureText(error))
    })) as Reply | undefined
    if (!reply || reply.code === 200) return reply
    onRefusal?.(reply)
    showRefusal(reply)
    return undefined
  }
}

const showInDialog = ({ message }: Envelope) =>
  LedgrinCommonUtil.somethingWentWrongDialog(message || Constants.genericError)
