/** A page for injecting faults and switching flags by hand. */
export const controlPage = `<!doctype html>
<html lang="en">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width">
<title>Local backend</title>
<style>
  body { font: 16px/1.5 system-ui; max-width: 34rem; margin: 2rem auto; padding: 0 1rem; color-scheme: light dark }
  fieldset { border: 1px solid #8886; border-radius: 12px; margin: 0 0 1.5rem; padding: 1rem }
  label { display: block; margin: .5rem 0 }
  input, select, button { font: inherit; padding: .4rem .6rem; border-radius: 8px; border: 1px solid #8886 }
</style>
<h1>Local backend</h1>
<fieldset><legend>The next request</legend>
  <form id="fault">
    <label>whose path or operation holds <input name="match" list="changes" required></label>
    <datalist id="changes">
      <option value="/v1/refunds">a refund</option>
      <option value="/v1/payouts">a payout, or a transfer out of the payments balance</option>
      <option value="/v1/topups">a transfer into the payments balance</option>
      <option value="CreateOutboundTransfer">a transfer out of an account</option>
      <option value="/v1/tillbook_currency_conversions">a conversion</option>
      <option value="CreateOutboundPayment">a payout to a recipient</option>
      <option value="CreateRecipientAccount">a new recipient</option>
      <option value="/v1/mirrel">the assistant</option>
    </datalist>
    <label>is <select name="effect">
      <option value='{"delay":4000}'>slow (4 seconds)</option>
      <option value='{"status":400,"error":{"code":"invalid_request","message":"This was refused."}}'>refused</option>
      <option value='{"status":400,"error":{"code":"currency_conversion_invalid_fx_quote_expired","message":"This exchange rate has expired."}}'>refused: the exchange rate expired</option>
      <option value='{"status":400,"error":{"code":"currency_conversion_volume_limit","message":"You have reached your daily conversion limit."}}'>refused: the daily conversion limit is reached</option>
      <option value='{"challenge":"session"}'>refused until the person signs in again</option>
      <option value='{"challenge":"acf"}'>refused until the person passes a step-up</option>
      <option value='{"status":401,"error":{"code":"unauthorized","error_type":"unauthorized","message":"Your session ended."}}'>told the session ended</option>
      <option value='{"status":500,"error":{"message":"Something broke."}}'>answered with a server error</option>
      <option value='{"lost":"before"}'>lost before it took effect</option>
      <option value='{"lost":"after"}'>lost after it took effect</option>
    </select></label>
    <button>Arm it</button> <button type="button" id="clear">Clear all</button>
  </form>
</fieldset>
<fieldset><legend>Switches</legend>
  <form id="switches">
    <label>E-mail <input name="email" value="ada@tillbook.test"></label>
    <label><select name="kind"><option>flags</option><option>gates</option><option>rights</option></select>
      <input name="name" placeholder="name"></label>
    <button value="true">On</button> <button value="false">Off</button>
  </form>
</fieldset>
<fieldset><legend>Team</legend>
  <form id="removal">
    <label>Remove <input name="email" value="ada@tillbook.test"></label>
    <label>from the business <input name="business" placeholder="id; else the first"></label>
    <button>Remove</button>
  </form>
</fieldset>
<fieldset><legend>Second factor</legend>
  <form id="factor">
    <label>E-mail <input name="email" value="ada@tillbook.test"></label>
    <label>has <select name="kind"><option value="">what they have</option><option value="phone">a phone</option><option value="totp">an authenticator app</option><option value="security_key">a security key</option></select></label>
    <button>Set it and show the last code</button>
  </form>
</fieldset>
<fieldset><legend>Web pages</legend>
  <form id="pages">
    <label>For <input name="email" value="ada@tillbook.test"></label>
    <label>the <select name="faults">
      <option value='{}'>pages work</option>
      <option value='{"isSilent":true}'>chat and two-factor setup never report that they are ready</option>
      <option value='{"chatLeaves":1}'>chat leaves for another page once</option>
      <option value='{"chatLeaves":2}'>chat leaves for another page twice</option>
      <option value='{"recipientNeedsStepUp":true}'>form for a recipient's details asks for a step-up</option>
    </select></label>
    <button>Set it</button>
  </form>
</fieldset>
<fieldset><legend>Exchange rates</legend>
  <form id="rates">
    <label>For <input name="email" value="ada@tillbook.test"></label>
    <label>the rates <select name="factor">
      <option value="1">are steady</option>
      <option value="0.98">fell by 2 %</option>
      <option value="null">are missing</option>
    </select></label>
    <button>Set them</button>
  </form>
</fieldset>
<p id="answer" role="status"></p>
<script>
  const send = async (path, method, body) => {
    const answer = await fetch('/_control/' + path, { method, body: body && JSON.stringify(body) })
    const { code, error } = await answer.json()
    document.getElementById('answer').textContent = error ? error.message : code ? 'The code is ' + code : 'Done.'
  }
  document.getElementById('fault').onsubmit = (event) => {
    event.preventDefault()
    const { match, effect } = Object.fromEntries(new FormData(event.target))
    send('fault', 'POST', { match, ...JSON.parse(effect) })
  }
  document.getElementById('clear').onclick = () => send('fault', 'DELETE')
  document.getElementById('removal').onsubmit = (event) => {
    event.preventDefault()
    send('removal', 'POST', Object.fromEntries(new FormData(event.target)))
  }
  document.getElementById('factor').onsubmit = (event) => {
    event.preventDefault()
    send('second_factor', 'POST', Object.fromEntries(new FormData(event.target)))
  }
  document.getElementById('pages').onsubmit = (event) => {
    event.preventDefault()
    const { email, faults } = Object.fromEntries(new FormData(event.target))
    send('pages', 'POST', { email, ...JSON.parse(faults) })
  }
  document.getElementById('rates').onsubmit = (event) => {
    event.preventDefault()
    const { email, factor } = Object.fromEntries(new FormData(event.target))
    send('exchange_rates', 'POST', { email, factor: JSON.parse(factor) })
  }
  document.getElementById('switches').onsubmit = (event) => {
    event.preventDefault()
    const { email, kind, name } = Object.fromEntries(new FormData(event.target))
    send('switches', 'POST', { email, [kind]: { [name]: event.submitter.value === 'true' } })
  }
</script>
</html>`
