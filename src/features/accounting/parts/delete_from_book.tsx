import type { Envelope } from '../../../common/api/envelope'
import { Button } from '../../../common/ui/buttons/button'
import { BookChange } from './book_change'
import { openBookDialog } from './book_dialog'
import './delete_from_book.css'

interface Texts {
  question: string
  success: string
}

/**
 * Asks before an account, a head or an entry goes. True when it has gone, and also when it may have, because the answer
 * got lost: then the page that shows it closes, and the one below tells what is true.
 */
export async function deleteFromBook(
  remove: () => Promise<Envelope>,
  { question, success }: Texts,
): Promise<boolean> {
  if (!(await isSure(question))) return false
  const change = new BookChange()
  await change.make(remove, success)
  return change.hasChanged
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
