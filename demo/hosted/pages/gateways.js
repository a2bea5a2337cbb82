// The checkouts of the payment gateways, as an app or a page opens them. No money moves.
(() => {
  // Read at once, because currentScript is set only while the script first runs. Requests then go
  // to the server that delivered this script, whichever page has included it.
  const { origin } = new URL(document.currentScript.src);

  // Without a body the request stays undefined and fetch sends a GET; even an empty object makes
  // it a POST. A reply that is not ok throws, and inside a button's answer that message ends up on
  // the sheet.
  async function ask(path, body) {
    const request = body && { method: 'POST', headers: { 'Content-Type': 'application/json' }, body: JSON.stringify(body) };
    const reply = await fetch(`${origin}/gateway/${path}`, request);
    const answer = await reply.json();
    if (!reply.ok) throw new Error(answer.status?.message ?? `The gateway answered ${reply.status}`);
    return answer;
  }

  const style = {
    cover: `position:fixed;inset:0;z-index:2147483647;display:grid;place-items:${innerWidth < 500 ? 'end center' : 'center'};background:#0009;font:16px/1.5 system-ui`,
    sheet:
      'box-sizing:border-box;width:min(100%,420px);padding:24px 24px calc(24px + env(safe-area-inset-bottom));border-radius:20px;background:#fff;color:#14161a;box-shadow:0 -8px 40px #0008',
    amount: 'margin:12px 0 4px;font-size:32px;font-weight:700',
    button: 'width:100%;min-height:48px;margin-top:12px;border:0;border-radius:12px;font:600 16px system-ui;cursor:pointer',
  };

  function add(parent, tag, css, text = '') {
    const element = document.createElement(tag);
    element.style.cssText = css;
    element.textContent = text;
    parent.append(element);
    return element;
  }

  /** Shows what is to be paid; `answers` names what each button does, and the sheet goes once that is done. */
  function sheet({ gateway, name, amount, currency }, answers) {
    const before = document.activeElement;
    const cover = add(document.body, 'div', style.cover);
    const box = add(cover, 'div', style.sheet);
    box.setAttribute('role', 'dialog');
    box.setAttribute('aria-label', `${gateway} checkout`);
    add(box, 'div', 'font-weight:700', gateway);
    add(box, 'div', style.amount, new Intl.NumberFormat('en', { style: 'currency', currency }).format(amount));
    add(box, 'div', 'color:#5a5f69', name || 'Your order');
    const close = () => {
      cover.remove();
      before?.focus?.();
    };
    const looks = {
      Pay: 'background:#14161a;color:#fff',
      Refuse: 'background:#eceef1;color:#14161a',
      Close: 'background:none;color:#14161a',
    };
    const buttons = Object.entries(answers).map(([label, answer]) => {
      const button = add(box, 'button', `${style.button};${looks[label]}`, label);
      // All buttons rest while the answer runs, so a second press cannot start a second payment.
      // An answer may return a function, which runs only after the sheet is gone. If the answer
      // throws, the sheet stays with the message and the buttons work again.
      button.onclick = async () => {
        for (const each of buttons) each.disabled = true;
        try {
          const done = await answer();
          close();
          done?.();
        } catch (error) {
          add(box, 'p', 'color:#b3261e', error.message);
          for (const each of buttons) each.disabled = false;
        }
      };
      return button;
    });
    buttons[0].focus();
    return close;
  }

  // Turns an amount in the currency's smallest unit into whole units by its number of decimals:
  // 49900 in INR becomes 499, while 500 in JPY, which has none, stays 500.
  const inWhole = (amount, currency) =>
    amount / 10 ** new Intl.NumberFormat('en', { style: 'currency', currency }).resolvedOptions().maximumFractionDigits;

  window.Razorpay = class {
    listeners = {};
    constructor(options) {
      this.options = options;
    }
    /**
     * Keeps one listener per event, so a later one for the same event replaces the earlier.
     */
    on(event, listener) {
      this.listeners[event] = listener;
    }
    open() {
      const { amount, currency, order_id, subscription_id, name, description, notes, handler, modal } = this.options;
      const bill = { gateway: 'Razorpay', amount: inWhole(amount, currency), currency };
      const dismissed = () => modal?.ondismiss?.();
      // The close method exists only once open has run. Calling it takes the sheet away without
      // running any answer, so neither handler nor ondismiss hears of it.
      this.close = sheet(
        { ...bill, name: [name, description].filter(Boolean).join(' · ') },
        {
          Pay: async () => {
            // A subscription goes before an order when both are given, here and in the reply
            // below, so the bill asked for and the id handed to the handler agree.
            const { id } = await ask(`bills/${subscription_id ?? order_id}`, { ...bill, hrId: notes?.hrId });
            const reply = { razorpay_payment_id: id, razorpay_signature: 'demo' };
            return () =>
              handler?.({
                ...reply,
                ...(subscription_id ? { razorpay_subscription_id: subscription_id } : { razorpay_order_id: order_id }),
              });
          },
          // The first function does nothing but hand over the second, so the failure and then the
          // dismissal are told after the sheet has closed.
          Refuse: () => () => {
            this.listeners['payment.failed']?.({ error: { description: 'Your bank has refused this payment' } });
            dismissed();
          },
          Close: () => dismissed,
        },
      );
    }
  };

  /** Stands in for a gateway's own checkout on a phone. Resolves with how it ended. */
  const pay = async (key) => {
    const bill = await ask(`bills/${encodeURIComponent(key)}`);
    // The promise settles only when a button's answer has succeeded. A failed payment leaves the
    // sheet open and the caller waiting, until another try or another button ends it.
    return new Promise((end) => {
      sheet(bill, {
        Pay: async () => {
          // The empty object matters: it makes this a POST, where the same path without it would
          // only read the bill again.
          await ask(`bills/${encodeURIComponent(key)}`, {});
          return () => end('paid');
        },
        Refuse: () => () => end('refused'),
        Close: () => () => end('closed'),
      });
    });
  };

  /** Stands in for a phone's store. Resolves with the purchase, or with how else it ended. */
  const buy = async (productId) => {
    const { timeZone } = Intl.DateTimeFormat().resolvedOptions();
    // The zone has two names and a browser may report either, so both mean rupees. The same
    // currency goes with the product's request and the charge, which keeps the price shown and the
    // one charged in one currency.
    const currency = ['Asia/Kolkata', 'Asia/Calcutta'].includes(timeZone) ? 'INR' : 'USD';
    const product = await ask(`products/${encodeURIComponent(productId)}?currency=${currency}`);
    return new Promise((end) => {
      sheet(
        { gateway: 'Store', ...product },
        {
          Pay: async () => {
            const { id } = await ask('charges', { productId, currency });
            return () => end({ productId, transactionId: id, transactionReceipt: `receipt ${id}` });
          },
          Refuse: () => () => end('refused'),
          Close: () => () => end('closed'),
        },
      );
    });
  };

  window.demoGateways = { pay, buy };
})();
