export type SectionKind = keyof typeof sectionKinds

/** The kinds of sections that the owner can add to the home page. */
export const sectionKinds = {
  category: { title: 'ক্যাটাগরি', text: 'বিভিন্ন প্রোডাক্টের ক্যাটাগরি' },
  collection: { title: 'কালেকশন', text: 'বিভিন্ন প্রোডাক্টের কালেকশন ' },
  system: { title: 'সিস্টেম ডিফাইন্ড', text: 'সিস্টেমে উল্লেখিত সেকশন' },
}
