import { AccountingClient, byCode } from '../../../common/api/accounting_client'
import { partners } from '../../../common/api/addresses'
import { formOf } from '../../../common/api/form_and_query'
import type { JsonFields } from '../../../common/api/json_fields'
import { toJsonText } from '../../../common/api/json_text'
import { PosClient } from '../../../common/api/pos_client'
import type { Picture } from '../../../platform/pictures'
import { paymentChange, paymentRequest } from '../payment_request'
import { applicationUrls } from './application_urls'
import { type FieldDescription, readFieldDescription } from './field_description'

/** The query that identifies one section of an application. */
export type SectionReference = { key: string; category_code: string }

export type Place = ReturnType<typeof readPlace>
export type Choices = Awaited<ReturnType<SectionRepository['getChoices']>>

/** Loads and saves the sections of an application. The back-end describes each of their fields. */
export class SectionRepository {
  getFields(section: SectionReference): Promise<FieldDescription[]> {
    return paymentRequest(
      () => {
        const urls = applicationUrls(section.key)
        return AccountingClient.get(urls.section, section, urls.judged)
      },
      reply => reply.object('data', data => data.list('form_items', readFieldDescription) ?? []),
    )
  }

  /** Sends the answers in the order of the map. */
  async saveAnswers(section: SectionReference, values: ReadonlyMap<string, string>): Promise<void> {
    const form = formOf({ data: toJsonText(values) })
    await paymentChange(() => PosClient.post(applicationUrls(section.key).section, section, form))
  }

  async uploadDocument(section: SectionReference, id: string, picture: Picture): Promise<void> {
    const document = { ...picture, name: 'attachment.jpg' }
    await paymentChange(() =>
      AccountingClient.post(
        applicationUrls(section.key).upload,
        section,
        formOf({ document, document_id: id }),
      ),
    )
  }

  /** Loads the choices of a field for the gateways "ssl" and "bkash". */
  getChoices(id: string) {
    return paymentRequest(
      () => AccountingClient.get(partners`merchant-on-boarding/select-types`, { type_id: id }, byCode),
      reply => reply.object('data', readChoices),
    )
  }

  /** Loads the choices of a field for the gateways "mtb" and "aamarpay". There may be none. */
  getBankChoices(id: string) {
    const type = { presentDivision: 'division', presentDistrict: 'district' }[id] ?? id
    return paymentRequest(
      () => AccountingClient.get(partners`type`, { type }),
      reply => reply.object('data', readChoices) ?? { title: undefined, list: [] },
      'any',
    )
  }

  /** Loads all divisions, the districts of a division, or the thanas of a district. */
  getPlaces(
    type: 'division' | 'district' | 'thana',
    within: { division?: string; district?: string } = {},
  ): Promise<Place[]> {
    return paymentRequest(
      () => AccountingClient.get(partners`type`, { type, ...within }),
      reply => reply.object('data', data => data.list('list', readPlace) ?? []),
      'any',
    )
  }
}

const readChoices = (data: JsonFields) => ({
  title: data.text('title'),
  list: data.list('list', choice => choice.scalar('value'))?.flatMap(value => value ?? []) ?? [],
})

const readPlace = (place: JsonFields) => ({
  name: place.text('name') ?? '',
  key: place.scalar('key') ?? '',
})
