/** One request as the services read it. */
export interface Call {
  method: string
  /** `pos/v1/products`: without the service, the flavor and spare slashes. */
  path: string
  /** The parts that stand for themselves in the route: `:id` is `params.id`. */
  params: Record<string, string>
  query: URLSearchParams
  headers: Headers
  /** Text fields of a form, in the order sent, repeated names included. */
  fields: [name: string, text: string][]
  files: [name: string, file: File][]
  /** The decoded body of a JSON request. */
  json: unknown
}

/** The text sent under a name: in the form, else in the query. */
export function textOf(call: Call, name: string): string | undefined {
  return call.fields.find(([field]) => field === name)?.[1] ?? call.query.get(name) ?? undefined
}

export function fileOf(call: Call, name: string): File | undefined {
  return call.files.find(([field]) => field === name)?.[1]
}

export async function readBody(request: Request): Promise<Pick<Call, 'fields' | 'files' | 'json'>> {
  const body: Pick<Call, 'fields' | 'files' | 'json'> = { fields: [], files: [], json: undefined }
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
