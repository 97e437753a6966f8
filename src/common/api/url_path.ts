/** A path with its values encoded: urlPath`pos/v1/products/${id}?updated_after=${time}`. */
export function urlPath(parts: TemplateStringsArray, ...values: (string | number)[]) {
  return String.raw({ raw: parts }, ...values.map(encodeURIComponent))
}
