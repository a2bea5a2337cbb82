import { scriptLiteral } from '../../base/scriptLiteral';
import { inBrowser } from '../../platform/target';

/** The hosted players differ in where a tap asks for full screen: in the lower right corner, where the page has its button. */
export const TAP_TARGETS = {
  news: { width: 80, height: 30, padding: 0 },
  live: { width: 80, height: 40, padding: 10 },
  fullScreenNews: { width: 30, height: 30, padding: 0 },
  guide: undefined,
} as const;
export type PlayerKind = keyof typeof TAP_TARGETS;

/** So long the page's player needs before it can be heard and asked. */
export const READY_AFTER = 2000;
export const TARGET_BOTTOM = 28;

/**
 * Silence the film in its page, which goes on, and give it back its sound. What the viewer has muted stays so; what was to
 * sound in a moment, does afterwards.
 */
export const HUSH = `if (!window.isHushed) {
  window.isHushed = true;
  window.wasHeard = Boolean(window.player && !player.muted());
  if (window.player) player.muted(true);
}`;
export const UNHUSH = `if (window.isHushed) {
  window.isHushed = false;
  if (window.wasHeard) player.muted(false);
}`;

/**
 * Runs in the hosted player page after each load. It starts the film with its sound, tells the app what the player does,
 * and answers the page when that asks for the ids of its film. In a browser the sound waits for the visitor's first touch, of
 * which only the app knows.
 */
export function playerBridgeScript(kind: PlayerKind): string {
  const target = TAP_TARGETS[kind];
  return `(function () {
  var target = ${scriptLiteral(target ?? null)};
  function tell(message) { window.ReactNativeWebView.postMessage(JSON.stringify(message)); }
  setTimeout(function () {
    if (window.isHushed) { window.wasHeard = true; player.muted(true); }
    else if (${!inBrowser}) window.postMessage('unmute', '*');
    player.on('play', function () { tell({ play: true }); });
    player.on('pause', function () { tell({ pause: true }); });
    player.on('fullscreenchange', function () { tell({ fullscreen: player.isFullscreen() }); });
    if (!target) return;
    player.on('timeupdate', function () { tell({ currentTime: player.currentTime(), duration: player.duration() }); });
    var corner = document.createElement('div');
    corner.style.cssText = 'position:absolute;right:0;bottom:${TARGET_BOTTOM}px;z-index:100;background:transparent;box-sizing:content-box;' +
      'width:' + target.width + 'px;height:' + target.height + 'px;padding:' + target.padding + 'px';
    corner.addEventListener('click', function () { tell({ fullscreen: true }); });
    document.body.appendChild(corner);
  }, ${READY_AFTER});
  window.postMessage('play', '*');
  if (!target) return;
  tell({ key: 'value' });
  window.addEventListener('message', function (event) {
    var loaded = event.data && event.data.loaded;
    if (loaded && event.source) event.source.postMessage({ videoId: loaded.videoId, videoAppId: loaded.appId }, '*');
  });
})();`;
}
