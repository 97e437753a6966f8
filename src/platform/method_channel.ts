import { type PluginListenerHandle, registerPlugin } from '@capacitor/core'

interface IncomingCall {
  channel: string
  id: number
  method: string
  argument?: unknown
}

/** The host's plugin that carries the messages of both channels. */
interface MethodChannelPlugin {
  invokeMethod(message: { channel: string; method: string; argument?: unknown }): Promise<{ value?: unknown }>
  answer(reply: { id: number; value?: unknown; error?: string }): Promise<void>
  /** Leaves the module; the host shows its own screen again. */
  closeModule(): Promise<void>
  addListener(event: 'methodCall', listener: (call: IncomingCall) => void): Promise<PluginListenerHandle>
}

export type MethodCallHandler = (method: string, argument: unknown) => unknown

const plugin = registerPlugin<MethodChannelPlugin>('MethodChannel')

/** Calls that came before their channel had a handler, in order of arrival. */
const waiting: IncomingCall[] = []
const handlers = new Map<string, MethodCallHandler>()
let listening: Promise<PluginListenerHandle> | undefined

/** One named channel between the module and its host, in both directions. */
export class MethodChannel {
  constructor(readonly name: string) {}

  /** The host's answer; nothing when it has none. Fails when the host reports an error. */
  async invokeMethod(method: string, argument?: unknown): Promise<unknown> {
    const { value } = await plugin.invokeMethod({ channel: this.name, method, argument })
    return value ?? undefined
  }

  /** What the handler gives back, or a promise of it, answers the host's call. */
  async setMethodCallHandler(handler: MethodCallHandler) {
    handlers.set(this.name, handler)
    for (const call of waiting.splice(0)) receive(call)
    listening ??= plugin.addListener('methodCall', receive)
    await listening
  }
}

const unfinished = new Set<Promise<unknown>>()
/** So long may what is unfinished hold the owner up. */
const longestWait = 3000

/** With the module, the host ends all that is under way in it. This is work of no page that should come to its end. */
export function finishBeforeClosing(work: Promise<unknown>) {
  unfinished.add(work)
  work.finally(() => unfinished.delete(work))
}

let closing: Promise<void> | undefined

/** Once at a time: a second press of back, before the host shows its own screen, isn't meant for that one. */
export function closeModule(): Promise<void> {
  closing ??= finishAndClose().finally(() => {
    closing = undefined
  })
  return closing
}

async function finishAndClose() {
  if (unfinished.size > 0) {
    const isOver = new Promise(resolve => setTimeout(resolve, longestWait))
    await Promise.race([Promise.allSettled(unfinished), isOver])
  }
  await plugin.closeModule()
}

async function receive(call: IncomingCall) {
  const handler = handlers.get(call.channel)
  if (!handler) {
    waiting.push(call)
    return
  }
  try {
    await plugin.answer({ id: call.id, value: await handler(call.method, call.argument) })
  } catch (error) {
    await plugin.answer({ id: call.id, error: error instanceof Error ? error.message : String(error) })
  }
}
