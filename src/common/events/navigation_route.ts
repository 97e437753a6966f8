/** What one page leaves for another, which reads it when it is on top again. */
export class NavigationRoute {
  /** The sale is over or dropped: the sale landing begins the next one. */
  static posLandingHaveToUpdate = false
  /** The order changed: its details are fetched anew. */
  static orderDetailsHaveToUpdate = false
}
