// A panel beside the app on wide windows, with the bank's messages and controls. It shares the page with the app, but
// neither uses the other's code.
(() => {
  // The app takes up to 480 pixels in the middle, so the panel needs a wide window.
  const wide = window.matchMedia('(min-width: 1080px)');
  const ASK_EVERY_MS = 1500;

  const STYLE = `
    :host { position: fixed; inset: 0 0 0 auto; width: 300px; overflow: auto; z-index: 1; }
    main { display: grid; gap: 15px; padding: 20px; direction: ltr; text-align: left;
      font: 13px/20px Vazir, system-ui, sans-serif; color: #1c1c1e; }
    section { padding: 15px; border-radius: 20px; background: #fdfdfd; box-shadow: 0 4px 12px #0e3a4212; }
    h2 { margin: 0 0 10px; font-size: 14px; line-height: 24px; }
    p { margin: 0 0 10px; color: #1c1c1ea8; white-space: pre-line; }
    ol { display: grid; gap: 10px; margin: 0; padding: 0; list-style: none; max-height: 260px; overflow: auto; }
    li { padding: 10px; border-radius: 12px; background: #e1f2f5; white-space: pre-line;
      unicode-bidi: plaintext; text-align: start; }
    li button { padding: 0; background: none; font-weight: 400; white-space: pre-line; text-align: start;
      unicode-bidi: plaintext; }
    form, .row { display: grid; gap: 10px; }
    .row { grid-template-columns: 1fr 1fr; }
    label { display: grid; color: #1c1c1ea8; }
    button, input, select { min-height: 34px; box-sizing: border-box; width: 100%; padding: 5px 10px;
      border: 1px solid #d1d1d6; border-radius: 10px; background: #fff; color: #1c1c1e; font: inherit; }
    button { border-color: transparent; background: #e1f2f5; color: #186876; font-weight: 700; cursor: pointer; }
    button:focus-visible, input:focus-visible, select:focus-visible { outline: 2px solid #008b9a; }
    #papers, #signature { margin-top: 10px; }
    output { color: #b32922; }
    output:empty, [hidden] { display: none !important; }`;

  const BODY = `
    <section>
      <h2>Messages</h2>
      <ol id="messages" aria-live="polite"></ol>
      <p id="none">The bank has sent nothing yet.</p>
    </section>
    <section>
      <h2>Notifications of this phone</h2>
      <ol id="pushes" aria-live="polite"></ol>
      <p id="noPushes">Every booking of the customer comes here.</p>
      <button id="signature">Ask <b>demo</b> to sign a transfer</button>
    </section>
    <section>
      <h2>Customers</h2>
      <p>demo · ticket · sign · expired · newname · empty · many · reader<br />Password Demo-1234</p>
      <label>For sign-up and forgotten passwords <select id="people"></select></label>
      <p id="papers"></p>
      <div class="row">
        <button id="expire">End sessions</button>
        <button id="reset">Start afresh</button>
      </div>
    </section>
    <section>
      <h2>Let a call fail</h2>
      <form id="fault">
        <label>Operation <input name="path" value="card/list" required /></label>
        <label>How
          <select name="kind">
            <option value="refuse">refused</option>
            <option value="silent">not done, no answer</option>
            <option value="executed">done, no answer</option>
            <option value="late">answered late</option>
          </select>
        </label>
        <label id="key">Error <input name="key" value="operation_not_permitted_error" /></label>
        <div class="row">
          <label>Times <input name="times" type="number" min="1" value="1" /></label>
          <label id="delay">Delay, ms <input name="delay" type="number" min="0" value="3000" /></label>
        </div>
        <button>Arrange it</button>
        <p id="arranged" role="status"></p>
      </form>
    </section>
    <section>
      <h2>What this phone has</h2>
      <form id="phone">
        <label>Fingerprint or face
          <select name="sensor">
            <option value="none">no sensor</option>
            <option value="fingerprint">fingerprint</option>
            <option value="face">face</option>
          </select>
        </label>
        <label>The next prompt answers
          <select name="biometricAnswer">
            <option value="ok">it is you</option>
            <option value="notAuthenticated">not recognised</option>
            <option value="invalidated">fingers have changed</option>
            <option value="tooManyAttempts">too many attempts</option>
            <option value="cancelled">cancelled</option>
          </select>
        </label>
        <label>Code before the camera <input name="cameraCode" /></label>
        <button id="invitation" type="button">Take a branch's code for <b>demo</b>'s one-time passwords</button>
        <label>Card before the scanner <input name="scannedCard" inputmode="numeric" /></label>
        <label>Certificate of the national code <input name="certificate" inputmode="numeric" /></label>
        <label>VPN
          <select name="vpn"><option value="">off</option><option value="on">on</option></select>
        </label>
      </form>
    </section>
    <output id="problem" role="alert"></output>`;

  // The entry in the browser's storage from which the app's stand-ins for phone features read their state at first use.
  const PHONE = 'demo-device';
  const readPhone = () => JSON.parse(localStorage.getItem(PHONE) ?? '{}');
  function changePhone(change) {
    if (window.demoDevice) window.demoDevice.set(change);
    else localStorage.setItem(PHONE, JSON.stringify({ ...readPhone(), ...change }));
  }

  const { SERVER_URL } = JSON.parse(document.getElementById('build-config').textContent);
  const CONTROLS = SERVER_URL.replace(/bank\/$/, 'demo/');

  async function call(name, body) {
    const answer = await fetch(`${CONTROLS}${name}`, {
      method: body ? 'POST' : 'GET',
      headers: { 'Content-Type': 'application/json' },
      body: body && JSON.stringify(body),
    });
    const data = await answer.json();
    if (!answer.ok) throw new Error(data.message);
    return data;
  }

  function open() {
    const host = document.createElement('aside');
    const root = host.attachShadow({ mode: 'open' });
    root.innerHTML = `<style>${STYLE}</style><main>${BODY}</main>`;
    const find = (id) => root.getElementById(id);
    const attempt = async (action) => {
      try {
        await action();
        find('problem').textContent = '';
      } catch (error) {
        find('problem').textContent = error.message;
      }
    };

    attempt(async () => {
      const people = (await call('people')).filter(({ cards }) => cards.length > 0);
      const choice = find('people');
      choice.replaceChildren(
        ...people.map(({ name, username }) => new Option(username || `${name}, who has no login yet`)),
      );
      choice.onchange = () => {
        const { nationalCode, cards } = people[choice.selectedIndex];
        const [{ pan, expires }] = cards;
        const expiry = expires.replace(/..$/, '/$&');
        find('papers').textContent = `National code ${nationalCode}\nCard ${pan}\nYear and month ${expiry}`;
      };
      choice.onchange();
    });

    let shown = '';
    let pushes = 0;
    const refreshPushes = () => {
      const { notifications = [] } = window.demoDevice?.pushService ?? {};
      if (notifications.length === pushes) return;
      pushes = notifications.length;
      find('noPushes').hidden = pushes > 0;
      find('pushes').replaceChildren(
        ...notifications
          .map(({ title, body }, index) => {
            const button = document.createElement('button');
            button.textContent = `${title}\n${body}`;
            button.onclick = () => window.demoDevice.pushService.tap(index);
            const item = document.createElement('li');
            item.append(button);
            return item;
          })
          .reverse(),
      );
    };
    const refresh = async () => {
      if (document.hidden) return;
      refreshPushes();
      const messages = await call('messages');
      const now = JSON.stringify(messages);
      if (now === shown) return;
      shown = now;
      find('none').hidden = messages.length > 0;
      find('messages').replaceChildren(
        ...messages.reverse().map(({ text }) => {
          const item = document.createElement('li');
          item.textContent = text;
          return item;
        }),
      );
    };

    find('expire').onclick = () => attempt(() => call('session/expire', {}));
    find('signature').onclick = () =>
      attempt(() => call('signature', { customer: 'demo', amount: 12_000_000 }));
    find('invitation').onclick = () =>
      attempt(async () => {
        const { text: cameraCode } = await call('invitation', { customer: 'demo' });
        find('phone').elements.cameraCode.value = cameraCode;
        changePhone({ cameraCode });
      });
    find('reset').onclick = () => attempt(() => call('reset', {}));
    const kind = root.querySelector('select');
    kind.onchange = () => {
      find('key').hidden = kind.value !== 'refuse';
      find('delay').hidden = kind.value === 'refuse';
    };
    kind.onchange();
    find('fault').onsubmit = (event) => {
      event.preventDefault();
      const { path, kind, key, times, delay } = Object.fromEntries(new FormData(event.target));
      const order = { path, kind, times: Number(times) };
      if (kind === 'refuse') order.key = key;
      else order.delay = Number(delay);
      attempt(async () => {
        await call('fault', order);
        find('arranged').textContent = `Waits for the next call of ${path}.`;
      });
    };

    const phone = find('phone');
    const { certificates = {}, vpn, ...known } = readPhone();
    for (const field of phone.elements) field.value = known[field.name] ?? field.value;
    phone.elements.certificate.value = certificates.NAMAD?.nationalCode ?? '';
    phone.elements.vpn.value = vpn ? 'on' : '';
    phone.onsubmit = (event) => event.preventDefault();
    phone.onchange = () => {
      const { certificate: nationalCode, vpn, ...state } = Object.fromEntries(new FormData(phone));
      const certificates = nationalCode ? { NAMAD: { nationalCode, phoneNumber: '' } } : {};
      changePhone({ ...state, vpn: Boolean(vpn), certificates });
    };

    document.body.append(host);
    attempt(refresh);
    const timer = setInterval(() => attempt(refresh), ASK_EVERY_MS);
    return () => {
      clearInterval(timer);
      host.remove();
    };
  }

  let close;
  const follow = () => {
    if (wide.matches) close ??= open();
    else close = close?.();
  };
  wide.addEventListener('change', follow);
  follow();
})();
