import { closeModule } from '../platform/method_channel'
import { type Content, pageStack } from './page_stack'

/** Opens pages that are not in the screen table, by their view. */
export class NavigationHelper {
  /** Gives the result with which the page is left. */
  static to<Result = void>(page: Content<Result>): Promise<Result | undefined> {
    return pageStack.push(page).result
  }

  /** Opens the page in place of the one on top. */
  static replace<Result = void>(page: Content<Result>): Promise<Result | undefined> {
    return pageStack.replace(page).result
  }

  /** Returns at once; leaving the page closes the module. */
  static async goToNextPage(page: Content<unknown>): Promise<void> {
    pageStack.push(page).result.then(closeModule)
  }

  /** Ends when the page has been left and the action has run. A failing action is only reported. */
  static async goToNextPageWithReturnAction(
    page: Content<unknown>,
    returnAction?: () => unknown,
  ): Promise<void> {
    await pageStack.push(page).result
    try {
      await returnAction?.()
    } catch (error) {
      console.error(error)
    }
  }
}
