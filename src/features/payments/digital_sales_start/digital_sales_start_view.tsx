/*
 * Lists what digital payments offer and leads on from there. The texts are fixed, so nothing is
 * loaded to draw the page. The main button and the information card act through a payment journey,
 * which stays the same for as long as the page is mounted. Owners who already have an account at a
 * gateway go straight to the list of services, opened for configuring, without the journey.
 */
import { useState } from 'preact/hooks'
import { openScreen } from '../../../app/open_screen'
import { Page } from '../../../app/page'
import { AssetImage } from '../../../assets/asset_image'
import { PageButton } from '../../../common/ui/buttons/page_button'
import { ConfigureCard } from '../parts/configure_card'
import { InfoCard } from '../parts/info_card'
import { OneLineBar } from '../parts/one_line_bar'
import { PaymentJourney } from '../payment_journey'
import './digital_sales_start_view.css'

/**
 * Each text is also the key of its list item, so no two may be equal.
 */
const offers = [
  'ডিজিটাল কালেকশন',
  'EMI সার্ভিস',
  'অনলাইনে বাকি টাকা গ্রহণ',
  'অনলাইনে বেচা-বিক্রির টাকা গ্রহণ',
  'অনলাইন স্টোরে পেমেন্ট সার্ভিস',
]

/**
 * The tint becomes a CSS class of the card, so a new one needs a rule in the stylesheet. The title
 * is the key of the card and has to be unique.
 */
const services = [
  {
    picture: 'assets/images/paymentsystem/sell_with_card.svg',
    title: 'কার্ডে বিক্রয় করুন',
    subtitle: 'ক্রেডিট/ডেবিট কার্ড হোল্ডার এর কাছে বিক্রয় করুন',
    tint: 'blue',
  },
  {
    picture: 'assets/images/paymentsystem/sell_with_mobile_banking.svg',
    title: 'মোবাইল ব্যাংকিং এ বিক্রয় করুন',
    subtitle: 'যেকোনো মোবাইল ব্যাংকিং থেকে পেমেন্ট গ্রহণ',
    tint: 'green',
  },
  {
    picture: 'assets/images/paymentsystem/sell_with_emi.svg',
    title: 'কিস্তিতে (EMI) বিক্রয় করুন',
    subtitle: 'ক্রেডিট কার্ড থেকে EMI এর মাধ্যমে বিক্রয় বাড়ান',
    tint: 'red',
  },
]

/** Presents digital payments to an owner who has not applied yet. Begins a journey if none is passed. */
export function DigitalSalesStart({ journey: begun }: { journey?: PaymentJourney }) {
  // The initializer runs on the first render only. Without it, each render without a passed
  // journey would begin another one. A different journey passed on a later render has no effect.
  const [journey] = useState(() => begun ?? new PaymentJourney())
  return (
    <Page
      bar={<OneLineBar title="ডিজিটাল সেলস শুরু করুন" />}
      footer={<PageButton label="সেট-আপ করুন" onClick={journey.setUp} />}
    >
      <div class="digital-sales-start">
        <h2>ডিজিটাল সেলস-এ যা থাকছে :</h2>
        <ul class="digital-sales-start-offers">
          {offers.map(offer => (
            <li key={offer}>
              <AssetImage path="assets/images/paymentsystem/list_tic.svg" width={18} />
              {offer}
            </li>
          ))}
        </ul>
        <h2>সর্বাধিক ব্যবহৃত পেমেন্ট সার্ভিস</h2>
        {services.map(({ picture, title, subtitle, tint }) => (
          <div key={title} class={`digital-sales-start-service ${tint}`}>
            <AssetImage path={picture} width={48} />
            <p>
              <b>{title}</b>
              <br />
              {subtitle}
            </p>
          </div>
        ))}
        <ConfigureCard
          text="পেমেন্ট গেটওয়েতে একাউন্ট আছে?"
          link="কনফিগার করুন"
          onClick={() => openScreen('ScreenPaymentServiceList', { isConfigure: true })}
        />
        <InfoCard text="পেমেন্ট সার্ভিস সম্পর্কিত তথ্য" onClick={journey.openInformation} />
      </div>
    </Page>
  )
}
