/** A picture of black dots on blank paper, row after row; 1 is black. */
export interface Bitmap {
  width: number
  height: number
  dots: Uint8Array
}
