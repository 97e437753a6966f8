import { type MethodCallHandler, MethodChannel } from '../../platform/method_channel'
import { type Picture, readPicture } from '../../platform/pictures'
import { JsonFields } from '../api/json_fields'
import { real, toJsonText } from '../api/json_text'
import { type ContactModel, readContactModel } from './contact_model'
import { CrashlyticsUtil } from './crashlytics_util'
import type { HostDelivery, HostMessage, HostQuestion, HostSignal } from './host_messages'
import { LoggerUtil } from './logger_util'
import { Owner } from './owner'
import { deleteOwnerData, recognizeOwner } from './owner_change'
import { type TimeLimit, withTimeLimit } from './time_limit'

const channel = new MethodChannel('main_channel')

/** Milliseconds after which the start or a request continues without the host's answer. */
export const hostTimeLimit = 5000
const questionsWithTimeLimit: readonly HostQuestion[] = [
  'get_flavor',
  'get_version_code',
  'get_jwt',
  'get_user_id',
  'to_user_agent',
  // The owner can't go back until this is answered.
  'get_wallet_balance',
]

/** A short video from the host. */
interface HostVideo {
  video_url?: string
  video_thumb?: string
}

/**
 * Sends messages to the host and receives its calls. A failed message doesn't throw: its method returns
 * undefined, false or 0.
 */
export class PlatformConnection {
  setMethodCallHandler(handler: MethodCallHandler) {
    return channel.setMethodCallHandler(handler)
  }

  /** Returns the host's answer unchanged. All questions for one request share one time limit, `limit`. */
  async getData(name: HostQuestion, limit?: TimeLimit): Promise<unknown> {
    if (!limit && questionsWithTimeLimit.includes(name)) {
      return withTimeLimit(hostTimeLimit, own => this.getData(name, own))
    }
    const owner = Owner.current
    try {
      const asked = channel.invokeMethod(name)
      const answer = await (limit ? limit.wait(asked) : asked)
      if (name === 'get_user_id') await recognizeOwner(answer, owner)
      return answer
    } catch (error) {
      LoggerUtil.instance.showPrint(`platform_connection getData:::${textOf(error)}`)
      recordFailure('getData', error)
      return undefined
    }
  }

  /** Returns a text or a number as text, and undefined for any other answer. */
  async getVersionCode(limit?: TimeLimit): Promise<string | undefined> {
    const version = await this.getData('get_version_code', limit)
    return typeof version === 'string' || typeof version === 'number' ? String(version) : undefined
  }

  async sendData(name: HostDelivery, argument: string): Promise<void> {
    await ask(name, argument, () => undefined, 'navigateWithData')
  }

  async sendSignal(name: HostSignal): Promise<void> {
    if (name === 'logout_from_app') Owner.signOut(undefined, false)
    try {
      await channel.invokeMethod(name)
    } catch (error) {
      console.error(error)
    }
  }

  /** Returns the id of the order that the host has placed. Undefined if it has placed none. */
  async navigateToEmi(orderAmount: number, order: string): Promise<string | undefined> {
    return ask('emi', orderInfo(orderAmount, order), answer => orderIdOf(optionalText(answer)))
  }

  async navigateToPaymentLink(orderAmount: number, order: string): Promise<boolean> {
    return (
      (await ask('payment_link', orderInfo(orderAmount, order), answer => Boolean(optionalText(answer)))) ??
      false
    )
  }

  async selectContact(): Promise<ContactModel | undefined> {
    return openHostPage('customer_select', contactOf)
  }

  async addContact(): Promise<ContactModel | undefined> {
    return openHostPage('customer_add', contactOf)
  }

  /** Lets the owner pick a picture in the host's dialogs. Undefined if the owner picks none. */
  async selectImage(): Promise<Picture | undefined> {
    return openHostPage('image_select', answer => readPicture(text(answer)), 'selectImage')
  }

  async getVideo(key: string): Promise<HostVideo | undefined> {
    return ask('get_accounting_video', key, videoOf, 'getVideo')
  }

  async checkPaymentLinkAvailability(): Promise<number> {
    return (await ask('digital_payment_check', undefined, answer => wholeNumber(optionalText(answer)))) ?? 0
  }

  async getDigitalAccess(name: 'digital_access' | 'emi_access'): Promise<string | undefined> {
    return ask(name, undefined, optionalText, 'getDigitalAccess')
  }

  async logout(): Promise<void> {
    deleteOwnerData(false).catch(error => console.error(error))
    await this.sendSignal('logout_from_app')
  }

  async navigateToHome(): Promise<void> {
    await this.sendSignal('home')
  }

  /** Deletes the current owner's data. Waiting sales are kept. */
  async clearData(): Promise<void> {
    await deleteOwnerData(true)
  }
}

/**
 * Sends a message and reads the answer. Undefined after a failure, which is reported if `recordedAs` is
 * given. Also undefined if the owner has left: a customer would get into the next owner's sale.
 */
async function ask<Value>(
  name: HostMessage,
  argument: string | undefined,
  read: (answer: unknown) => Value | Promise<Value>,
  recordedAs?: string,
): Promise<Value | undefined> {
  const owner = Owner.current
  try {
    const value = await read(await channel.invokeMethod(name, argument))
    return owner.hasSignedOut ? undefined : value
  } catch (error) {
    if (recordedAs) recordFailure(recordedAs, error)
    return undefined
  }
}

/** Milliseconds that the host may take to show one of its pages. */
const openingTime = 1000
/** The times at which the open pages of the host were requested. */
const openSince = new Map<HostMessage, number>()

/** Opens a page of the host and returns the owner's choice. Ignores a tap while the page is opening. */
async function openHostPage<Value>(
  name: HostMessage,
  read: (answer: unknown) => Value | Promise<Value>,
  recordedAs?: string,
): Promise<Value | undefined> {
  const now = performance.now()
  if (now - (openSince.get(name) ?? Number.NEGATIVE_INFINITY) < openingTime) return undefined
  openSince.set(name, now)
  const value = await ask(name, undefined, read, recordedAs)
  openSince.delete(name)
  return value
}

function recordFailure(operation: string, error: unknown) {
  void CrashlyticsUtil.recordCrash(`${operation}:::${textOf(error)}`)
}

function textOf(error: unknown) {
  return error instanceof Error ? error.message : String(error)
}

function text(answer: unknown): string {
  if (typeof answer !== 'string') throw new TypeError('the host did not answer with a text')
  return answer
}

function optionalText(answer: unknown): string | undefined {
  return answer === undefined ? undefined : text(answer)
}

function wholeNumber(answer: string | undefined): number {
  if (!answer) return 0
  if (!/^[+-]?\d+$/.test(answer.trim())) throw new TypeError('the host did not answer with a whole number')
  return Number(answer)
}

function orderInfo(orderAmount: number, order: string) {
  return toJsonText({ orderAmount: real(orderAmount), order })
}

/** Returns the order's id: "456" for the answer "Success-payment-link:ok:456". */
function orderIdOf(answer: string | undefined): string | undefined {
  if (!answer || answer.includes('Succeed') || !answer.includes('Success-payment-link')) return undefined
  const id = answer.split(':')[2]?.trim()
  return id && Number.isFinite(Number(id)) ? String(Math.round(Number(id))) : undefined
}

function contactOf(answer: unknown): ContactModel | undefined {
  const json = optionalText(answer)
  const contact = json ? readContactModel(JSON.parse(json)) : undefined
  return contact?.customer_id && contact.customer_name ? contact : undefined
}

function videoOf(answer: unknown): HostVideo | undefined {
  const json = optionalText(answer)
  if (!json) return undefined
  const fields = new JsonFields(JSON.parse(json), 'video')
  return { video_url: fields.text('video_url'), video_thumb: fields.text('video_thumb') }
}
