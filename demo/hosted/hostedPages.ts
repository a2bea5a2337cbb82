/*
 * Answers requests for the pages that the demo shows inside or beside the app. One method sorts
 * them by address: player addresses have a room of their own, and the rest are told apart by HTTP
 * method and name. Pages are filled from the shared services, which also hold accounts, orders and
 * payments, so a click here changes what the app sees next. Films and invoices ask for a key that
 * belongs to their id. Signing in through the portal ends in the app's own page, with a ticket
 * written into it.
 */
import type { IncomingMessage, ServerResponse } from 'node:http';
import { join } from 'node:path';
import type { MediaAddresses } from '../../src/services/records';
import type { Services } from '../http/call';
import { callerOf } from '../http/callerOf';
import { originOf } from '../http/origin';
import { found, RequestError } from '../http/reply';
import { sendFile } from '../http/sendFile';
import { opens, withKey } from '../library/playKeys';
import { buyerOf } from '../shop/shop';
import { invoice } from './invoice';
import { page, pagesFolder } from './page';

const streamScript = join(__dirname, '../../node_modules/hls.js/dist/hls.light.min.mjs');

/** Where some gateways send the buyer when they are done. Its address does not tell what has become of the payment. */
const END_PAGES = new Map(Object.entries({ Easebuzz: 'response', PhonePe: 'response' }));

interface PageRequest {
  request: IncomingMessage;
  response: ServerResponse;
  url: URL;
  body: unknown;
}

/**
 * Compares host and port without the scheme, so http on one side and https on the other still
 * count as the same place. A request that names no origin counts as sent from here; the origin
 * "null" does not.
 */
function isSentFromElsewhere(request: IncomingMessage): boolean {
  const { origin } = request.headers;
  return origin !== undefined && origin.replace(/^https?:/, '') !== originOf(request).replace(/^https?:/, '');
}

/**
 * A stream goes before a plain file and gets a key added to its address; the file's address is
 * handed out as it is. Without any addresses the result is undefined.
 */
function sourceOf({ accessUrl, sourceUrl }: MediaAddresses = {}): string | undefined {
  return accessUrl ? withKey(accessUrl) : sourceUrl;
}

/** The pages that the app opens in a web view or a frame: player, reader, quiz, payment and sign-on. */
export class HostedPages {
  constructor(private readonly services: Services) {}

  /**
   * Tells whether the request was answered. With false nothing has been written yet, so the caller
   * can still reply in its own way. Errors are thrown before a page is begun, for the same reason.
   */
  async handle({ request, response, url, body }: PageRequest): Promise<boolean> {
    // For `/hosted/invoices/KEY/ID.pdf` these are "hosted", "invoices", the key and "ID.pdf".
    // Empty parts are dropped, so doubled slashes don't shift the others.
    const [room, name = '', rest = '', file = ''] = url.pathname.split('/').filter(Boolean);
    const { gateways } = this.services.shop;
    const json = (value: object, status = 200) =>
      response.writeHead(status, { 'Content-Type': 'application/json' }).end(JSON.stringify(value));
    const html = (text: string) =>
      response.writeHead(200, { 'Content-Type': 'text/html; charset=utf-8', 'Cache-Control': 'no-cache' }).end(text);
    // Whatever is not a script or a style here gets the player, or a notice in its place when
    // there is nothing to open.
    if (room === 'embed6') {
      if (name === 'hls.js') return sendFile(request, response, streamScript);
      // Letters and one ending, without slashes or further dots: the name can't lead out of the
      // player's folder.
      if (/^[a-z]+\.(js|css)$/.test(name)) return sendFile(request, response, join(pagesFolder, 'player', name));
      html(this.player(url.searchParams) ?? page('notice', { title: 'This film can’t be opened', text: 'Open it from the app again.' }));
      return true;
    }
    switch (`${request.method} ${name}`) {
      case 'GET style.css':
      case 'GET gateways.js':
        return sendFile(request, response, join(pagesFolder, name));
      case 'GET reader':
        html(page('reader', {}));
        return true;
      case 'GET quiz':
        html(page('quiz', { questions: this.services.state.records.quiz.flatMap(({ questions }) => questions) }));
        return true;
      case 'GET about':
        html(page('notice', { title: 'Made for the long evening', text: 'A page of the demo, outside of the reader and the quiz.' }));
        return true;
      case 'GET sso':
        html(page('sso', { name: this.appName }));
        return true;
      case 'POST sso':
        json(this.signOn(body, callerOf(request)));
        return true;
      case 'GET provider':
        // The same address plays two parts: with "profile" it is the provider's interface, which
        // tells whose token this is, otherwise the window in which an account is picked.
        if (rest === 'profile') {
          const account = this.services.accounts.providers.ownerOf('facebook', url.searchParams.get('access_token'));
          json(account ?? {}, account ? 200 : 400);
          return true;
        }
        // Real providers cut the tie between their window and the page that opened it.
        response.setHeader('Cross-Origin-Opener-Policy', 'same-origin');
        html(
          page('provider', {
            title: `Sign in with ${rest === 'google' ? 'Google' : 'Facebook'}`,
            app: this.appName,
            accounts: this.outsideAccounts,
          }),
        );
        return true;
      case 'POST provider': {
        // `Object` turns a missing body into an empty object, so taking it apart doesn't throw.
        const { email, nonce } = Object(body) as Record<string, unknown>;
        // The account comes from the list that the window offers, so a token can't be had for
        // other addresses.
        const account = found(this.outsideAccounts.find((each) => each.email === email));
        json({ token: this.services.accounts.providers.makeToken(rest, account, nonce) });
        return true;
      }
      case 'GET portal':
        html(page('portal', { name: this.appName }));
        return true;
      case 'POST portal':
        // A strange page could send its own name and password, and its visitor would go on in somebody else's account.
        if (isSentFromElsewhere(request)) throw new RequestError(403, 'Open this page and sign in there');
        html(await this.appFor(body, request));
        return true;
      case 'GET checkout':
      case 'POST checkout': {
        // The key stands in the address or, for gateways that send a form, in the body.
        const key = rest || String(Object(body).key);
        const { gateway, hrId = '', amount, currency } = gateways.bill(key);
        html(page('payment', { key, gateway, hrId, amount: new Intl.NumberFormat('en', { style: 'currency', currency }).format(amount) }));
        return true;
      }
      case 'POST pay':
      case 'POST refuse': {
        // `rest` is the key of the bill, while what was taken is kept by the order's number; the
        // calls below need one or the other.
        const { hrId, gateway } = gateways.bill(rest);
        // A second tab may show the page of an order that was paid in the first one.
        const isPaid = gateways.hasTaken(hrId) || name === 'pay';
        // Refusing an order that is already paid leaves it alone and shows the page for success.
        // Paying it twice takes the money once. So the order is refused when nothing was taken and
        // the button said refuse, and paid when nothing was taken and it said pay.
        if (!isPaid) this.services.shop.refuse(hrId);
        else if (!gateways.hasTaken(hrId)) gateways.pay(rest);
        // A PhonePe order ends at `/hosted/pay/response` either way, with `?refused` behind it
        // when nothing was paid. Other gateways have one page for each outcome.
        const end = END_PAGES.get(gateway) ?? (isPaid ? 'successfulPayment' : 'failedPayment');
        // With 303 the browser fetches the next page by GET, so loading that one again doesn't
        // send the payment a second time.
        response.writeHead(303, { Location: `/hosted/pay/${end}${isPaid ? '' : '?refused'}` }).end();
        return true;
      }
      case 'GET pay': {
        // The mark counts by being there; it has no value. The name of the end page is not looked
        // at.
        const isPaid = !url.searchParams.has('refused');
        html(page('notice', { title: isPaid ? 'Payment received' : 'Nothing was paid', text: 'You can go back to the app.' }));
        return true;
      }
      case 'GET invoices': {
        const id = file.replace(/\.pdf$/, '');
        // Others know the number of an order too: whoever gives is listed with it.
        if (!opens(id, rest)) throw new RequestError(403, 'This invoice needs the key of its buyer');
        // Made before the head is written: an unknown order throws, and its error can still have a
        // status of its own.
        const bill = this.invoice(id);
        response.writeHead(200, { 'Content-Type': 'application/pdf' }).end(bill);
        return true;
      }
      default:
        return false;
    }
  }

  /** Nothing for a film whose address has no valid key. */
  private player(query: URLSearchParams): string | undefined {
    // Three cases in this order: a guide channel, a trailer that brings its own address, and a
    // title looked up by id.
    const { state } = this.services;
    const { configuration, epg, content } = state.records;
    const accent = configuration.theme?.palette?.[4] ?? '#06b2ff';
    const guide = epg.find(({ _id }) => _id === query.get('channel'));
    if (guide) {
      // A guide channel shows whatever live stream there is.
      const stream = content.find(({ live, isNews }) => live || isNews)?.webhookResponse;
      const media = { live: true, source: sourceOf(stream), videoId: guide._id, appId: configuration._id };
      return page('player', { title: guide.title, accent, media });
    }
    // A trailer's own address is open to everybody.
    if (query.has('sourceUrl')) return page('player', { accent, media: {} });
    // A missing id becomes an empty one, which then has to pass the same check for a key.
    const id = query.get('video') ?? '';
    const item = state.find('content', id) ?? state.find('series', id);
    const isTrailer = query.get('trailer') === '1';
    // With `trailer=1` no key is asked for, and the source below is then the trailer's address,
    // never that of the film.
    if (!isTrailer && !opens(id, query.get('key'))) return undefined;
    // An id that finds neither content nor series still gets a player, with an empty title and no
    // source. The duration comes from the metadata first and from the stream's record second.
    const media = {
      videoId: item?.encodeId ?? id,
      appId: configuration._id,
      live: Boolean(item?.live),
      poster: item?.horizontalThumbnail,
      duration: item?.videoMetadata?.duration ?? item?.webhookResponse?.duration,
      source: isTrailer ? item?.trailerUrl : (sourceOf(item?.webhookResponse) ?? item?.videoUrl),
    };
    return page('player', { title: item?.title ?? '', accent, media });
  }

  private get appName(): string {
    return this.services.state.records.configuration.appName ?? 'this service';
  }

  /** Who has an account with the providers: the demo's own people, and somebody who is new. Visitors are shown to nobody. */
  private get outsideAccounts() {
    const { state } = this.services;
    const own = state.records.users.filter(({ _id }) => !state.isAdded('users', _id));
    // Users without an email are left out, since the email is what picks an account.
    const known = own.flatMap(({ email, name = '' }) => (email ? [{ email, name }] : []));
    const newcomer = { email: 'noor@example.com', name: 'Noor Sabine' };
    // Should one of the demo's people have the newcomer's address, the newcomer takes their place,
    // so an email stands in the list once.
    return [...known.filter(({ email }) => email !== newcomer.email), newcomer];
  }

  /** Whose name and password a form brings; nobody when they do not go together. */
  private ownerOf(form: unknown, place: string) {
    const { username, password } = Object(form) as Record<string, unknown>;
    return this.services.accounts.ownerOfPassword(String(username), String(password), place);
  }

  /** The app's own page, which says whom this server has just signed in; the form again for a wrong password. */
  private async appFor(body: unknown, request: IncomingMessage): Promise<string> {
    // The place of the caller goes along with each try at a password.
    const user = this.ownerOf(body, callerOf(request));
    if (!user?.username) {
      return page('portal', { name: this.appName, wrong: 'This name and password do not go together.' });
    }
    // Asks this very server, by the port that the request came in on, so the page is the same one
    // that the app gets at its root.
    const app = await (await fetch(`http://127.0.0.1:${request.socket.localPort}/`)).text();
    const ticket = this.services.makeLoginTicket(user.username);
    // Keeps the characters of an email and drops quotes and brackets, which would end the
    // attribute that the name is written into. The ticket is made for the name as it was.
    const name = user.username.replace(/[^\w@.+-]/g, '');
    // Functions, because a `$` in a plain replacement text would be read as a pattern. The script
    // goes first in the head, so the address is back at `/` before the app's own scripts read it.
    return app
      .replace('<head>', () => "<head><script>history.replaceState(null, '', '/')</script>")
      .replace('<body>', () => `<body><div id="url-login" hidden data-username="${name}" data-ticket="${ticket}"></div>`);
  }

  /**
   * An empty object tells the page that name and password were wrong; the status stays 200.
   */
  private signOn(body: unknown, place: string): { refreshToken?: string } {
    const user = this.ownerOf(body, place);
    return user ? { refreshToken: this.services.accounts.makeSsoToken(user) } : {};
  }

  private invoice(id: string): Buffer {
    const { state } = this.services;
    // Contributions are kept in a list of their own, so both are searched by the same id.
    const order = found(state.find('orders', id) ?? state.contributionOrders.find(({ _id }) => _id === id));
    const buyer = state.find('users', buyerOf(order));
    // The kinds of order differ in their fields, so each is asked for before it is read: the name
    // of a contribution, the word for a donation, the first product, then the title of a rental.
    // When none of them fits, the line on the invoice stays empty.
    const bought =
      'orderDetails' in order
        ? order.orderDetails?.contributionContent?.name
        : 'type' in order && order.type === 'donation'
          ? 'Donation'
          : ('products' in order && order.products?.[0]?.name) || ('videoDetails' in order && order.videoDetails?.title);
    return invoice(`${state.records.configuration.appName ?? ''} invoice`.trim(), [
      { label: 'Order', value: order.hrId },
      { label: 'Date', value: order.createdAt.slice(0, 10) },
      { label: 'Customer', value: buyer?.name ?? buyer?.username ?? '' },
      { label: 'For', value: bought || '' },
      { label: 'Amount', value: `${order.currency} ${order.amount}` },
      { label: 'Status', value: order.status === 'payment_verified' ? 'Paid' : 'Not paid' },
    ]);
  }
}
