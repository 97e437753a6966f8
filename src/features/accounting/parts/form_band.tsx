import './form_band.css'

/** Shows the heading of a part of a form. */
export const FormBand = ({ text }: { text: string }) => <h2 class="form-band">{text}</h2>
