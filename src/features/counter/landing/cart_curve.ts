interface Point {
  x: number
  y: number
}

/** Pixels from the start to the control point of the curve, to the left and upwards. */
const bend = { x: 100, y: 250 }

/** Returns a point of the curve on which a card flies to the cart. `t` is 0 at the start and 1 at the end. */
export function cartCurve(start: Point, end: Point, t: number): Point {
  const along = (axis: 'x' | 'y') =>
    (1 - t) ** 2 * start[axis] + 2 * t * (1 - t) * (start[axis] - bend[axis]) + t ** 2 * end[axis]
  return { x: along('x'), y: along('y') }
}
