/** A value of the wrong kind in a reply. The key stands in the text, the value never does. */
export class JsonKindError extends Error {
  constructor(key: string, wanted: string) {
    super(`"${key}" is not ${wanted}`)
    this.name = 'JsonKindError'
  }
}

type JsonObject = Record<string, unknown>

export function isJsonObject(value: unknown): value is JsonObject {
  return typeof value === 'object' && value !== null && !Array.isArray(value)
}

/**
 * Reads one JSON object by kind. A key that is missing or null gives nothing, and so does the text "null", which the
 * back-end writes for either. A value of another kind fails the reading, so that a reply is taken whole or not at all.
 */
export class JsonFields {
  readonly json: JsonObject

  constructor(json: unknown, name = 'reply') {
    if (!isJsonObject(json)) throw new JsonKindError(name, 'an object')
    this.json = json
  }

  has(key: string) {
    const value = this.json[key]
    return value != null && value !== 'null'
  }

  int(key: string): number | undefined {
    return this.#read(key, 'a whole number', isWhole)
  }

  real(key: string): number | undefined {
    return this.#read(key, 'a number', isNumber)
  }

  text(key: string): string | undefined {
    return this.#read(key, 'a text', value => typeof value === 'string')
  }

  bool(key: string): boolean | undefined {
    return this.#read(key, 'a truth value', value => typeof value === 'boolean')
  }

  /** A number or a text, kept as text: 120.0 and 120 both give "120". */
  amount(key: string): string | undefined {
    const value = this.#read(key, 'a number or a text', isAmount)
    return value === undefined ? undefined : String(value)
  }

  /** Whatever single value stands there, kept as text. */
  scalar(key: string): string | undefined {
    const value = this.#read(key, 'a single value', isScalar)
    return value === undefined ? undefined : String(value)
  }

  object<Value>(key: string, read: (fields: JsonFields) => Value): Value | undefined {
    return this.has(key) ? read(new JsonFields(this.json[key], key)) : undefined
  }

  list<Value>(key: string, read: (fields: JsonFields) => Value): Value[] | undefined {
    return this.#array(key)?.map(element => read(new JsonFields(element, key)))
  }

  texts(key: string): string[] | undefined {
    return this.#array(key)?.map(element => {
      if (typeof element !== 'string') throw new JsonKindError(key, 'a list of texts')
      return element
    })
  }

  #array(key: string): unknown[] | undefined {
    return this.#read(key, 'a list', Array.isArray)
  }

  #read<Value>(key: string, wanted: string, isRight: (value: unknown) => value is Value): Value | undefined {
    if (!this.has(key)) return undefined
    const value = this.json[key]
    if (!isRight(value)) throw new JsonKindError(key, wanted)
    return value
  }
}

function isWhole(value: unknown): value is number {
  return Number.isInteger(value)
}

/** JSON can write one that is too large for any, such as 1e999. */
function isNumber(value: unknown): value is number {
  return Number.isFinite(value)
}

function isAmount(value: unknown) {
  return isNumber(value) || typeof value === 'string'
}

function isScalar(value: unknown) {
  return isAmount(value) || typeof value === 'boolean'
}
