import { useState } from 'preact/hooks'
import type { PreparedAnswer } from '../backend/prepared_answers'
import { type MediaAccess, mediaAccess } from '../devices/media_devices'
import { AnswerSetting } from './answer_settings'
import type { Host } from './host'

/** Shows a choice of faults for the check of the owner's identity. */
export function IdentityPanel({ host }: { host: Host }) {
  const [usual] = useState(() => host.answers.startFaceVerification)
  const { media } = host.devices
  return (
    <section class="panel settings" aria-label="Identity check">
      <h2>Identity check</h2>
      {(['camera', 'microphone'] as const).map(device => (
        <label key={device}>
          <span>{device === 'camera' ? 'Camera' : 'Microphone'}</span>
          <select
            value={media[device]}
            onChange={event => {
              media[device] = event.currentTarget.value as MediaAccess
            }}
          >
            {mediaAccess.map(access => (
              <option key={access}>{access}</option>
            ))}
          </select>
        </label>
      ))}
      <AnswerSetting
        host={host}
        name="startFaceVerification"
        title="Selfie"
        choices={{
          'a living face': () => usual,
          failed: () => 'Failed to find a living face',
          cancelled: () =>
            JSON.stringify({ status: 'cancelled', message: 'দুঃখিত, ভেরিফিকেশন সফল হয়নি।', data: '' }),
        }}
      />
      <p>The service's next answer:</p>
      {Object.entries(surprises).map(([name, answers]) => (
        <button key={name} type="button" onClick={() => prepare(answers)}>
          {name}
        </button>
      ))}
    </section>
  )
}

const surprises: Record<string, PreparedAnswer[]> = {
  'Three times not his face': [2, 1, 0].map(remaining_attempt => ({
    path: 'v1/ekyc/face-verification',
    body: {
      code: 200,
      message: 'Successful',
      data: {
        status: 'unverified',
        title: 'ভেরিফিকেশন প্রক্রিয়াধীন',
        message: 'দুঃখিত, মুখমণ্ডলের ছবি যাচাই করা হয়নি।',
        remaining_attempt,
      },
    },
  })),
  'A card that has an account': [
    {
      path: 'v1/ekyc/nid-ocr-data',
      body: { code: 409, message: 'Conflict', error_message: { existing_no: '01711000501' } },
    },
  ],
  'A server error': [{ path: 'v1/ekyc/*', status: 500 }],
}

async function prepare(answers: PreparedAnswer[]) {
  for (const answer of answers) {
    await fetch('/control/answers', { method: 'POST', body: JSON.stringify(answer) })
  }
}
