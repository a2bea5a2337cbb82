import ExpoModulesCore

/** What the file system's own module can't do for films. */
public final class FilmFilesModule: Module {
  public func definition() -> ModuleDefinition {
    Name("FilmFiles")

    AsyncFunction("keepOutOfBackup") { (folder: URL) in
      var kept = folder
      var values = URLResourceValues()
      values.isExcludedFromBackup = true
      try kept.setResourceValues(values)
    }

    AsyncFunction("takeEarlierTransfers") { (promise: Promise) in
      EarlierTransfers { found in
        promise.resolve(found as Any)
      }.take()
    }
  }
}
