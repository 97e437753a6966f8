/** Thrown for a value of the wrong type. Names only the key, since the value must not get into a log. */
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
 * Reads the fields of a JSON object by type. Returns undefined for a missing key, null or the text "null",
 * since the back-end sends all three. Throws for another type, so that no reply is read in part.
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

  /** Returns a number or a text as text: 120.0 and 120 both give "120". */
  amount(key: string): string | undefined {
    const value = this.#read(key, 'a number or a text', isAmount)
    return value === undefined ? undefined : String(value)
  }

  /** Returns a number, a text or a boolean as text. */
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

/** Returns false for Infinity, which `JSON.parse` returns for a number that is too large, such as 1e999. */
function isNumber(value: unknown): value is number {
  return Number.isFinite(value)
}

function isAmount(value: unknown) {
  return isNumber(value) || typeof value === 'string'
}

function isScalar(value: unknown) {
  return isAmount(value) || typeof value === 'boolean'
}
