/** A request as the route handlers receive it. */
export interface ApiRequest {
  method: string
  /** The path without the service, the flavor and superfluous slashes, such as `pos/v1/products`. */
  path: string
  /** The values of the route's placeholders: `params.id` for `:id`. */
  params: Record<string, string>
  query: URLSearchParams
  headers: Headers
  /** The text fields of a form, in the order sent. A name may be repeated. */
  fields: [name: string, text: string][]
  files: [name: string, file: File][]
  /** The parsed JSON body, or its text if it isn't valid JSON. */
  json: unknown
}

/** Returns a field of the form. If there is none, returns the query parameter of that name. */
export function textOf(call: ApiRequest, name: string): string | undefined {
  return call.fields.find(([field]) => field === name)?.[1] ?? call.query.get(name) ?? undefined
}

export function fileOf(call: ApiRequest, name: string): File | undefined {
  return call.files.find(([field]) => field === name)?.[1]
}

export async function readBody(request: Request): Promise<Pick<ApiRequest, 'fields' | 'files' | 'json'>> {
  const body: Pick<ApiRequest, 'fields' | 'files' | 'json'> = { fields: [], files: [], json: undefined }
  const kind = request.headers.get('content-type') ?? ''
  if (/^(multipart\/form-data|application\/x-www-form-urlencoded)/.test(kind)) {
    for (const [name, value] of await request.formData()) {
      if (typeof value === 'string') body.fields.push([name, value])
      else body.files.push([name, value])
    }
    return body
  }
  const text = await request.text()
  if (text) {
    try {
      body.json = JSON.parse(text)
    } catch {
      body.json = text
    }
  }
  return body
}
