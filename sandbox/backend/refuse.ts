import { Refusal } from './routes.ts'

/** The request can be read, but what it asks for can't be done. */
export function refuse(message: string): never {
  throw new Refusal(422, message)
}
