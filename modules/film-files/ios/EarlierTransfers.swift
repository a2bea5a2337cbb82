import Foundation

/**
 * The system goes on with a transfer when the app has ended, and hands the film to a later run. The file system's module knows
 * only what it has begun itself, and would drop it. So this opens the module's session first, and empties it.
 */
final class EarlierTransfers: NSObject, URLSessionDownloadDelegate {
  /// By address: the system may tell of a transfer's end twice.
  private var found: [String: [String: String]] = [:]
  private let tell: ([[String: String]]) -> Void

  init(tell: @escaping ([[String: String]]) -> Void) {
    self.tell = tell
    super.init()
  }

  func take() {
    // As `NetworkTaskSessionManager` of expo-file-system names it.
    let app = Bundle.main.bundleIdentifier ?? "expo.modules.filesystem"
    let configuration = URLSessionConfiguration.background(withIdentifier: "\(app).expo-file-system.network-task.background")
    // The session holds this object until it has ended.
    let session = URLSession(configuration: configuration, delegate: self, delegateQueue: OperationQueue.main)

    session.getAllTasks { tasks in
      let stopping = DispatchGroup()
      for task in tasks {
        guard let download = task as? URLSessionDownloadTask else {
          task.cancel()
          continue
        }
        stopping.enter()
        download.cancel(byProducingResumeData: { data in
          DispatchQueue.main.async {
            self.add(download, "resumeData", data?.base64EncodedString())
            stopping.leave()
          }
        })
      }
      stopping.notify(queue: DispatchQueue.main) {
        session.finishTasksAndInvalidate()
      }
    }
  }

  private func add(_ task: URLSessionTask, _ what: String, _ value: String?) {
    if let address = task.originalRequest?.url?.absoluteString, let value = value {
      found[address] = ["address": address, what: value]
    }
  }

  /** It has come while the app was not there. The system deletes the file when this returns. */
  func urlSession(_ session: URLSession, downloadTask: URLSessionDownloadTask, didFinishDownloadingTo location: URL) {
    guard let answer = downloadTask.response as? HTTPURLResponse, answer.statusCode == 200 || answer.statusCode == 206 else {
      return
    }
    let place = FileManager.default.temporaryDirectory.appendingPathComponent(UUID().uuidString)
    if (try? FileManager.default.moveItem(at: location, to: place)) != nil {
      add(downloadTask, "file", place.absoluteString)
    }
  }

  /** Whoever swipes the app away ends its transfers too. What is needed to go on comes with the error. */
  func urlSession(_ session: URLSession, task: URLSessionTask, didCompleteWithError error: Error?) {
    let data = (error as NSError?)?.userInfo[NSURLSessionDownloadTaskResumeData] as? Data
    add(task, "resumeData", data?.base64EncodedString())
  }

  /** Only now may another session have the name. */
  func urlSession(_ session: URLSession, didBecomeInvalidWithError error: Error?) {
    tell(Array(found.values))
  }
}
