import { type PluginListenerHandle, registerPlugin } from '@capacitor/core'

interface IncomingCall {
  channel: string
  id: number
  method: string
  argument?: unknown
}

/** The host's plugin, which carries the messages of all channels. */
interface MethodChannelPlugin {
  invokeMethod(message: { channel: string; method: string; argument?: unknown }): Promise<{ value?: unknown }>
  answer(reply: { id: number; value?: unknown; error?: string }): Promise<void>
  /** Closes the module. The host then shows its own screen again. */
  closeModule(): Promise<void>
  addListener(event: 'methodCall', listener: (call: IncomingCall) => void): Promise<PluginListenerHandle>
}

export type MethodCallHandler = (method: string, argument: unknown) => unknown

const plugin = registerPlugin<MethodChannelPlugin>('MethodChannel')

/** Calls that arrived before their channel had a handler, in order of arrival. */
const waiting: IncomingCall[] = []
const handlers = new Map<string, MethodCallHandler>()
let listening: Promise<PluginListenerHandle> | undefined

/** A named channel between the module and the host, for messages in both directions. */
export class MethodChannel {
  constructor(readonly name: string) {}

  /** Returns the host's answer, or undefined if there is none. Throws if the host reports an error. */
  async invokeMethod(method: string, argument?: unknown): Promise<unknown> {
    const { value } = await plugin.invokeMethod({ channel: this.name, method, argument })
    return value ?? undefined
  }

  /** Sets the handler for the host's calls. Its result, or that of its promise, is the answer to the host. */
  async setMethodCallHandler(handler: MethodCallHandler) {
    handlers.set(this.name, handler)
    for (const call of waiting.splice(0)) void receive(call)
    listening ??= plugin.addListener('methodCall', receive)
    await listening
  }
}

const unfinished = new Set<Promise<unknown>>()
/** Milliseconds for which unfinished work may delay closing the module. */
const longestWait = 3000

/**
 * Delays closing the module until `work` has finished, by 3 seconds at most. The host stops whatever still
 * runs when the module closes.
 */
export function finishBeforeClosing(work: Promise<unknown>) {
  unfinished.add(work)
  void work.finally(() => unfinished.delete(work))
}

let closing: Promise<void> | undefined

/** Closes the module once. The second of two quick presses of back would close the host's own screen. */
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
