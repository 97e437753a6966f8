import type { Envelope } from '../../../common/api/envelope'
import { Button } from '../../../common/ui/buttons/button'
import type { BookChange } from './book_change'
import { openBookDialog } from './book_dialog'
import './delete_from_book.css'

interface Texts {
  question: string
  success: string
}

/** Asks before an account, a head or an entry goes. True when it has gone and the owner has read so. */
export async function deleteFromBook(
  change: BookChange,
  remove: () => Promise<Envelope>,
  { question, success }: Texts,
): Promise<boolean> {
  return (await isSure(question)) === true && (await change.make(remove, success)) !== undefined
}

const isSure = (question: string) =>
  openBookDialog<true>(question, 'assets/images/delete_forever.svg', close => (
    <>
      <Button text="হ্যাঁ, ডিলিট করতে চাই" isRed onClick={() => close(true)} />
      <button type="button" class="delete-from-book-stay" onClick={() => close()}>
        না, আমি নিশ্চিত নই
      </button>
    </>
  ))
