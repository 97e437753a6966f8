/** A black and white picture. `dots` contains its rows from top to bottom; 1 is black. */
export interface Bitmap {
  width: number
  height: number
  dots: Uint8Array
}
