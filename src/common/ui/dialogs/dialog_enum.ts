/** The contents of a standard dialog. A missing part takes no space, but an empty message does. */
export interface DialogEnum {
  readonly title?: string
  readonly message?: string
  readonly icon: string
  /** The text of the confirming button. It is the only button of a notice. */
  readonly yes: string
  readonly no?: string
  /** The button that is filled and comes first. By default, this is `yes`. */
  readonly filled?: 'no' | 'neither'
}

const icons = {
  success: 'assets/images/success.svg',
  warning: 'assets/images/warning_confirmation.svg',
  triangle: 'assets/images/pos/ic_warning_triangle.svg',
  info: 'assets/images/pos/info.svg',
  bank: 'assets/images/mtb_alart_icon.svg',
}

/** The standard dialogs, by name. */
export const DialogEnum = {
  productAdded: {
    message: 'পণ্য সফল ভাবে যোগ হয়েছে',
    icon: icons.success,
    yes: 'ঠিক আছে',
  },
  productUpdated: {
    message: 'পণ্য সফলভাবে আপডেট হয়েছে',
    icon: icons.success,
    yes: 'ঠিক আছে',
  },
  subCategoryAdded: {
    title: 'সাব ক্যাটাগরি সফল ভাবে যোগ হয়েছে',
    icon: icons.success,
    yes: 'ঠিক আছে',
  },
  subCategoryUpdated: {
    title: 'সাব ক্যাটাগরি সফল ভাবে আপডেট হয়েছে',
    icon: icons.success,
    yes: 'ঠিক আছে',
  },
  collectionAdded: {
    message: 'কালেকশন সফল ভাবে যোগ হয়েছে',
    icon: icons.success,
    yes: 'ঠিক আছে',
  },
  collectionUpdated: {
    message: 'কালেকশন সফল ভাবে আপডেট হয়েছে',
    icon: icons.success,
    yes: 'ঠিক আছে',
  },
  categoryAdded: {
    message: 'ক্যাটেগরি সফল ভাবে যোগ হয়েছে',
    icon: icons.success,
    yes: 'ঠিক আছে',
  },
  leaveSelectionConfirm: {
    title: 'আপনি কি নিশ্চিত?',
    message: 'এই পৃষ্ঠাটি ত্যাগ করার সাথে সাথে  আপনার নির্বাচিত তালিকা মুছে যাবে',
    icon: icons.warning,
    yes: 'ঠিক আছে',
    no: 'মুছতে চাইনা',
    filled: 'no',
  },
  productDeleteConfirm: {
    title: 'আপনি কি নিশ্চিত?',
    message: 'আপনার পণ্যটি ডিলিট হয়ে যাবে',
    icon: icons.warning,
    yes: 'জি, আমি নিশ্চিত',
    no: 'না, আমি নিশ্চিত নই',
    filled: 'no',
  },
  leaveFormConfirm: {
    title: 'আপনি কি নিশ্চিত?',
    message: 'আপনি এখান থেকে বের হয়ে গেলে সকল তথ্য মুছে যাবে।',
    icon: icons.warning,
    yes: 'জি, আমি নিশ্চিত',
    no: 'না, আমি নিশ্চিত নই',
    filled: 'no',
  },
  variationEnableConfirm: {
    title: 'আপনি কি নিশ্চিত?',
    message: 'ভেরিয়েসন পরিবর্তন করলে আপনাকে তথ্যগুলো পুনরায় দিতে হবে।',
    icon: icons.warning,
    yes: 'জি, আমি নিশ্চিত',
    no: 'না, আমি নিশ্চিত নই',
  },
  variationAddConfirm: {
    title: 'আপনি কি নিশ্চিত?',
    message: 'ভেরিয়েসন পরিবর্তন করলে আপনাকে তথ্যগুলো পুনরায় দিতে হবে।',
    icon: icons.warning,
    yes: 'জি, আমি নিশ্চিত',
    no: 'না, আমি নিশ্চিত নই',
  },
  variationDeleteConfirm: {
    title: 'আপনি কি নিশ্চিত?',
    message: 'ভেরিয়েসন মুছে ফেললে করলে আপনাকে তথ্যগুলো পুনরায় দিতে হবে।',
    icon: icons.warning,
    yes: 'জি, আমি নিশ্চিত',
    no: 'না, আমি নিশ্চিত নই',
    filled: 'no',
  },
  priceChangedConfirm: {
    title: 'দাম আপডেট করা হয়েছে',
    message: 'পণ্যের দাম প্রতি ইউনিট পরিবর্তিত হয়েছে। আপনি কি নতুন দামের সাথে পরিমাণ বাড়াতে চান?',
    icon: icons.warning,
    yes: 'জি, আমি নিশ্চিত',
    no: 'না, আমি নিশ্চিত নই',
  },
  stockRequiredForPublish: {
    title: 'স্টক ম্যানেজ করা নেই।',
    message: 'অনলাইন ষ্টোরে পণ্যটি পাবলিশ করতে স্টক প্রয়োজনীয়।',
    icon: icons.warning,
    yes: 'স্টক ম্যানেজ করুন',
    no: 'না, আমি নিশ্চিত নই',
  },
  stockNotManaged: {
    title: 'স্টক ম্যানেজ করা নেই।',
    message: 'স্টক ম্যানেজ না করলে আপনি পণ্যটি অনলাইন ষ্টোরে পাবলিশ করতে পারবেন না।',
    icon: icons.warning,
    yes: 'ঠিক আছে',
  },
  offlineSaleBlocked: {
    title: 'ইন্টারনেট সংযোগ নেই',
    message: 'অনলাইন স্টোর পাবলিশ থাকা অবস্থায় অফলাইনে সেল করা যাবে না ।',
    icon: icons.warning,
    yes: 'বুঝতে পেরেছি ',
    filled: 'neither',
  },
  deliveryRegistrationSuccess: {
    title: 'রেজিস্ট্রেশন সফল হয়েছে ',
    message: 'আপনার রেজিস্ট্রেশন সফল হয়েছে ',
    icon: icons.success,
    yes: 'বুঝতে পেরেছি',
  },
  deliveryRegistrationFailed: {
    title: 'রেজিস্ট্রেশন',
    message: 'আপনার রেজিস্ট্রেশন সফল হয় নি',
    icon: icons.warning,
    yes: 'ঠিক আছে',
  },
  deliveryPhoneInUse: {
    title: 'রেজিস্ট্রেশন',
    message: 'ফোন নাম্বারটি ইতোমধ্যে ডেলিভারি সার্ভিসের সাথে যুক্ত আছে।নতুন নম্বর ব্যবহার করুন।',
    icon: icons.triangle,
    yes: 'ঠিক আছে',
  },
  orderAcceptConfirm: {
    title: 'আপনি কি অর্ডার টি গ্রহণ করতে চান?',
    message: '',
    icon: icons.warning,
    yes: 'হ্যাঁ, গ্রহণ করতে চাই',
    no: 'না, আমি নিশ্চিত নই',
  },
  orderDeliverConfirm: {
    title: ' অর্ডার টি ডেলিভার করতে চান?',
    message: '',
    icon: icons.warning,
    yes: 'হ্যাঁ, ডেলিভার করতে চাই',
    no: 'না, আমি নিশ্চিত নই',
  },
  deliveryCompleteConfirm: {
    title: 'ডেলিভারি কি সম্পন্ন হয়েছে?',
    message: '',
    icon: icons.warning,
    yes: 'হ্যাঁ, ডেলিভারি সম্পন্ন হয়েছে',
    no: 'না, ডেলিভারি সম্পন্ন হয় নি ',
  },
  orderCancelConfirm: {
    title: 'আপনি অর্ডারটি বাতিল করতে চান? ',
    message: 'এই অর্ডারটি  বাতিল করলে তা কাস্টোমারকে জানান এবং কোন টাকা গ্রহন করলে তা ফেরত দিন।',
    icon: icons.warning,
    yes: 'জি, আমি বাতিল করতে চাই',
    no: 'না, আমি বাতিল করতে চাই না',
    filled: 'no',
  },
  orderDeleteConfirm: {
    title: 'আপনি কি নিশ্চিত?',
    message: 'অর্ডার ডিলিট করলে সকল তথ্য মুছে যাবে।',
    icon: icons.warning,
    yes: 'জি, আমি নিশ্চিত',
    no: 'না, আমি নিশ্চিত নই',
    filled: 'no',
  },
  deliveryRegistrationRequired: {
    title: 'ডেলিভারি রেজিস্ট্রেশন করুন',
    message: 'ডেলিভারি রেজিস্ট্রেশন না করা থাকলে, পেপারফ্লাই সার্ভিস অ্যাক্টিভ করা যাবে না।',
    icon: icons.info,
    yes: 'রেজিস্ট্রেশন করুন',
    no: 'এখন নয়',
  },
  stockCancelConfirm: {
    title: 'স্টক বাতিল করতে চান?',
    message: 'স্টক বাতিল করলে স্টক এর সকল তথ্য মুছে যাবে',
    icon: icons.warning,
    yes: 'হ্যাঁ, বাতিল করতে চাই',
    no: 'না, এখন না',
  },
  paymentServiceStopConfirm: {
    title: 'আপনি কি পেমেন্ট সার্ভিস বন্ধ করতে চান?',
    message: 'আপনি পেমেন্ট সার্ভিস বন্ধ করলে অনলাইন স্টোর সহ সব ধরনের ডিজিটাল কালেকশন বন্ধ থাকবে',
    icon: icons.warning,
    yes: 'হ্যাঁ, বন্ধ করতে চাই',
    no: 'না, করতে চাই না',
    filled: 'no',
  },
  mtbAccountUnavailable: {
    title: 'MTB অ্যাকাউন্ট খোলা যাবে না',
    message: 'ট্রেড লাইসেন্স থাকলে আপনি নিকটস্থ MTB ব্রাঞ্চ এ যোগাযোগ করুন।',
    icon: icons.bank,
    yes: 'বুঝতে পেরেছি',
    filled: 'neither',
  },
  otpAttemptsExceeded: {
    title: 'আপনি কি নিশ্চিত?',
    message: 'আপনি ৩ বার ভুল ওটিপি দিয়েছেন। অনুগ্রহ করে আবার সঠিক ওটিপি দিন',
    icon: icons.bank,
    yes: 'ফেরত যান',
    filled: 'neither',
  },
} as const satisfies Record<string, DialogEnum>
