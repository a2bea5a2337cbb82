package app.vantor.castdiscovery

import androidx.mediarouter.media.MediaRouter
import com.google.android.gms.cast.framework.CastContext
import expo.modules.kotlin.functions.Queues
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

/** Looks for televisions while the app is in front. Google's library does so for its own list of them, and else only now and then. */
class CastDiscoveryModule : Module() {
  /** Held, since one that nobody holds is forgotten, and with it whoever listens to it. */
  private var router: MediaRouter? = null
  private val request = object : MediaRouter.Callback() {}

  override fun definition() = ModuleDefinition {
    Name("CastDiscovery")

    AsyncFunction("start") {
      router = appContext.reactContext?.let { MediaRouter.getInstance(it) }
      look()
    }.runOnQueue(Queues.MAIN)

    OnActivityEntersForeground { look() }

    OnActivityEntersBackground { router?.removeCallback(request) }
  }

  private fun look() {
    val router = router ?: return
    // A phone without Google's services knows of none.
    val televisions = CastContext.getSharedInstance()?.mergedSelector ?: return
    router.addCallback(televisions, request, MediaRouter.CALLBACK_FLAG_REQUEST_DISCOVERY)
  }
}
