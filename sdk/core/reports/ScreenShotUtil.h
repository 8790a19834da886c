// Pictures of the screen as files: "ScreenShot/<name>.png" in the data folder.
#pragma once
#include <QQuickItem>
#include <QThreadPool>
#include <functional>

namespace Quelto::ScreenShotUtil {

// PathCallback is called some frames later, when the file is there. If that fails, the log tells, and FailCB is called.
using PathCallback = std::function<void(const QString& path)>;
using FailCB = std::function<void()>;

// Takes an item with all it holds and nothing of what lies over it, even outside the canvas. One of the item's own
// units is one pixel.
void CaptureCamera(QQuickItem* view, PathCallback callback, const QString& pictureName = {}, FailCB failCB = {});

// Takes the screen as it is at the end of this frame. `rect` is in canvas units; empty: the whole screen.
void CaptureScreenShot(const QRectF& rect, PathCallback finishCB, const QString& pictureName = {});
void FullScreenShot(PathCallback finishCB, const QString& pictureName = {});

QThreadPool& Packers(); // the threads that write the files

}
