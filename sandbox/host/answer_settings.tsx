import { useState } from 'preact/hooks'
import { makeToken } from '../token'
import type { Answer } from './answers'
import type { Host } from './host'

type Choices = Record<string, () => Answer>

/** Faults that the host can simulate for any message, by the label of the choice. */
const misbehaviour: Choices = {
  nothing: () => null,
  'never answers': () => () => new Promise(() => {}),
  'an error': () => () => {
    throw new Error('The host reports an error')
  },
}

const flavors = ['dev', 'stage', 'prod', 'security', 'unheard-of']
const paymentStatuses = ['none', 'ekyc_completed', 'survey_completed', 'pending', 'active']
const ownSettings = [
  'get_flavor',
  'get_jwt',
  'get_user_id',
  'get_payment_setting_status',
  'image_select',
  'startFaceVerification',
]

export function AnswerSettings({ host }: { host: Host }) {
  const [usual] = useState(() => ({ ...host.answers }))
  const token = (secondsToLive: number) => () => {
    host.token = makeToken(secondsToLive)
    return usual.get_jwt
  }
  const others = Object.keys(usual).filter(name => !ownSettings.includes(name))
  return (
    <section class="panel settings">
      <h2>What the host answers</h2>
      <AnswerSetting
        host={host}
        name="get_flavor"
        title="Flavor"
        choices={Object.fromEntries(flavors.map(flavor => [flavor, () => flavor]))}
      />
      <AnswerSetting
        host={host}
        name="get_jwt"
        title="Token"
        choices={{
          valid: token(3600),
          'ends in 4 s': token(4),
          ended: token(-60),
          'not ours': () => 'no.token.ofours',
          empty: () => '',
        }}
      />
      <AnswerSetting
        host={host}
        name="get_user_id"
        title="User id"
        choices={{ '1971': () => '1971', '1972, another owner': () => '1972' }}
      />
      <AnswerSetting
        host={host}
        name="get_payment_setting_status"
        title="Payments"
        choices={{
          'as far as they are': () => usual.get_payment_setting_status,
          ...Object.fromEntries(paymentStatuses.map(status => [status, () => JSON.stringify({ status })])),
        }}
      />
      <AnswerSetting
        host={host}
        name="image_select"
        title="Chosen picture"
        choices={{
          'a photo': () => usual.image_select,
          'a QR code': () => '/storage/emulated/0/Pictures/qr.png',
        }}
      />
      <details>
        <summary>All other messages</summary>
        {others.map(name => (
          <AnswerSetting
            key={name}
            host={host}
            name={name}
            title={name}
            choices={{ 'as usual': () => usual[name] }}
          />
        ))}
      </details>
    </section>
  )
}

interface AnswerSettingProps {
  host: Host
  name: string
  title: string
  /** Possible answers by their label. The host starts with the first one. */
  choices: Choices
}

export function AnswerSetting({ host, name, title, choices }: AnswerSettingProps) {
  const all = { ...choices, ...misbehaviour }
  return (
    <label>
      <span>{title}</span>
      <select
        onChange={event => {
          host.answers[name] = all[event.currentTarget.value]!()
        }}
      >
        {Object.keys(all).map(choice => (
          <option key={choice}>{choice}</option>
        ))}
      </select>
    </label>
  )
}
