package app.vantor.pictureinpicture

import android.app.PictureInPictureParams
import android.os.Build
import android.util.Rational
import expo.modules.kotlin.functions.Queues
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

/** Puts the whole app into a small window above the others. Before Android 8 there is none. */
class PictureInPictureModule : Module() {
  override fun definition() = ModuleDefinition {
    Name("PIPModule")

    AsyncFunction("enterPIPMode") { width: Int, height: Int ->
      if (Build.VERSION.SDK_INT >= Build.VERSION_CODES.O) {
        val frame = PictureInPictureParams.Builder().setAspectRatio(Rational(width, height)).build()
        appContext.throwingActivity.enterPictureInPictureMode(frame)
      }
    }.runOnQueue(Queues.MAIN)
  }
}
