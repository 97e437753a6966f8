interface Point {
  x: number
  y: number
}

/** How far the curve bends to the left and upwards. */
const bend = { x: 100, y: 250 }

/** Where a card is on its curved way when the part `t` of the time has gone by. */
export function cartCurve(start: Point, end: Point, t: number): Point {
  const along = (axis: 'x' | 'y') =>
    (1 - t) ** 2 * start[axis] + 2 * t * (1 - t) * (start[axis] - bend[axis]) + t ** 2 * end[axis]
  return { x: along('x'), y: along('y') }
}
