import { Page } from '../../../app/page'
import { usePageState } from '../../../app/use_page_state'
import { Button } from '../../../common/ui/buttons/button'
import { TextField } from '../../../common/ui/form/text_field'
import { ListShimmer } from '../../../common/ui/list_shimmer'
import { LoadedView } from '../../../common/ui/loaded_view'
import { OneLineBar } from '../parts/one_line_bar'
import { SecureStrip } from '../parts/secure_strip'
import { CredentialsState, credentialError, type GatewayAccount } from './credentials_state'
import './credentials_view.css'

/** Lets an owner who already has an account at the gateway enter its credentials. */
export function Credentials(account: GatewayAccount) {
  const state = usePageState('ScreenStoreConfiguration', page => new CredentialsState(page, account))
  return (
    <Page bar={<OneLineBar title={`${account.title} সেট-আপ`} />}>
      <div class="credentials-view">
        <LoadedView of={state.credentials} placeholder={<ListShimmer type="transaction" count={3} />}>
          {credentials => (
            <>
              {credentials.map(credential => (
                <TextField
                  key={credential.id}
                  form={state.form}
                  text={credential.text}
                  label={credential.label}
                  hint={credential.hint}
                  kind="code"
                  help={credential.help.value}
                  isSecret={credential.input_type === 'password'}
                  check={text => credentialError(credential, text)}
                />
              ))}
              <Button text="টেস্ট এন্ড সেভ" onClick={state.save} />
            </>
          )}
        </LoadedView>
        <SecureStrip />
      </div>
    </Page>
  )
}
