package app.vantor.listening

import android.app.Notification
import android.app.NotificationManager
import android.app.PendingIntent
import android.content.Context
import android.media.session.MediaController
import android.media.session.MediaSession
import expo.modules.kotlin.functions.Queues
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

/** The system's own: it sets them as long as what plays keeps the app awake, and without them a paused player can be swiped away. */
private const val FOREGROUND_FLAGS =
  Notification.FLAG_FOREGROUND_SERVICE or Notification.FLAG_ONGOING_EVENT or Notification.FLAG_NO_CLEAR

/** The video player posts a notification that opens nothing, and posts it anew whenever something changes. */
class PlaybackNotificationModule : Module() {
  override fun definition() = ModuleDefinition {
    Name("PlaybackNotification")

    // The player posts and removes on this queue too, so neither comes in between.
    AsyncFunction("leadToApp") {
      appContext.reactContext?.let { leadToApp(it) }
    }.runOnQueue(Queues.MAIN)
  }

  private fun leadToApp(context: Context) {
    val manager = context.getSystemService(Context.NOTIFICATION_SERVICE) as NotificationManager
    for (posted in manager.activeNotifications) {
      val notification = posted.notification
      if (notification.contentIntent != null || !belongsToPlayer(notification, context)) continue
      // As a press on the app's icon: what is open comes to the front as it is.
      val app = context.packageManager.getLaunchIntentForPackage(context.packageName) ?: return
      notification.contentIntent = PendingIntent.getActivity(context, 0, app, PendingIntent.FLAG_IMMUTABLE)
      notification.flags = notification.flags and FOREGROUND_FLAGS.inv()
      manager.notify(posted.tag, posted.id, notification)
    }
  }

  /** Of a player that is gone the system may still know the notification for a moment. Posted again, it would stay. */
  private fun belongsToPlayer(notification: Notification, context: Context): Boolean {
    val session = notification.extras.getParcelable<MediaSession.Token>(Notification.EXTRA_MEDIA_SESSION)
    return session != null && MediaController(context, session).playbackState != null
  }
}
