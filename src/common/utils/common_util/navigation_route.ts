/** Set by a screen before it goes back to one far below, which then has to look again at what has changed. */
export class NavigationRoute {
  static posLandingHaveToUpdate = false
  static orderDetailsHaveToUpdate = false
}
