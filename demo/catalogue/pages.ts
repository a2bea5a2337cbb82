/*
 * Holds the text of the static pages as HTML strings, put together from headings and paragraphs by
 * two small helpers. The Record type makes the compiler refuse a page that is absent or has an
 * unknown key. Some sentences repeat facts kept elsewhere: the screens in the FAQ, one, two, four
 * and six, are the maxDevices in packages.ts, and nothing but care keeps the two in step.
 */
import type { StaticPageKey } from '../../src/services/records';

/**
 * Wraps each text on its own and joins them with nothing between. Texts go in unescaped, so markup
 * in them works, and a literal ampersand or angle bracket has to be written as an entity. With no
 * texts the result is an empty string.
 */
const paragraphs = (...texts: string[]) => texts.map((text) => `<p>${text}</p>`).join('');
/**
 * The first argument is the heading and each further one a paragraph of its own, so two texts give
 * a heading and two paragraphs. A title alone gives a heading with nothing under it.
 */
const section = (title: string, ...texts: string[]) => `<h3>${title}</h3>${paragraphs(...texts)}`;

/** The service's own pages, as its people would have written them. */
export const staticPages: Record<StaticPageKey, string> = {
  aboutUs:
    paragraphs('Verandah is a streaming service for the part of the day when the work is done and nobody has gone in yet.') +
    section('What we show', 'Films and series from small studios, documentaries that take their time, music, radio plays, and one book a month.') +
    section('How we choose', 'Seven people watch everything. If two of them argue about it afterwards, it goes in.'),
  termsAndConditions:
    section('Your account', 'One account is for one household. Keep your password to yourselves.') +
    section('Packages and rentals', 'A package runs for the days that its card names, and does not renew by itself unless you ask for it. A rental starts when it is paid.') +
    section('What you may do', 'Watch, on as many screens as your package has. Downloads stay inside the app.'),
  contentPolicy:
    section('What we keep', 'Your name, the address you sign in with, what you have watched, and what you have paid for.') +
    section('What we do with it', 'We put your place in a film back where you left it. We sell nothing to anybody.') +
    section('How to be forgotten', 'Delete your account in the app under “Profile”. It is gone at once, orders excepted, which the law wants us to keep.'),
  refundPolicy:
    section('Packages', 'Within seven days, and with no more than two titles watched, we pay everything back.') +
    section('Rentals', 'If a film does not start, or stops and will not go on, write to us and the rental is free.'),
  help:
    section('It does not play', 'Pull the page down to load it afresh. If the picture stutters, pause it for a moment: it goes on loading.') +
    section('I cannot sign in', 'Ask for a new code after thirty seconds. If you have reached your number of devices, sign one of them out on the list that appears.') +
    section('Write to us', 'hello@verandah.example answers every day between noon and midnight.'),
  faqs:
    section('Can I watch while travelling?', 'Yes, with Family World everywhere, with every other package in the country where you bought it.') +
    section('How many screens?', 'One with the Weekend Pass, two with Monthly, four with Yearly, six with Family World.') +
    section('Why is it called Verandah?', 'Because the best stories are told there.'),
  grievanceManagement:
    section('First step', 'Tell us through “Help”. Most things are mended within a day.') +
    section('Second step', 'Write to the grievance officer, Ms R. Thalekar, grievance@verandah.example. She answers within fifteen days and reads every word.'),
  support: paragraphs('Chat with us in the app, or write to hello@verandah.example. We are a small team with a large kettle.'),
};
