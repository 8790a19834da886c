// Pictures of the screen as files: "ScreenShot/<name>.png" in the data folder.
#pragma once
#include <QQuickItem>
#include <QThreadPool>
#include <functional>

namespace Quelto::ScreenShotUtil {

// Told once the file is there, some frames later. Where it can't be written, one log line and the other call.
using PathCallback = std::function<void(const QString& path)>;
using FailCB = std::function<void()>;

// An item with all it holds and nothing of what lies over it, even outside the canvas. One of its own units is one pixel.
void CaptureCamera(QQuickItem* view, PathCallback callback, const QString& pictureName = {}, FailCB failCB = {});

// As it is at the end of this frame. In canvas units; an empty rectangle is the whole screen.
void CaptureScreenShot(const QRectF& rect, PathCallback finishCB, const QString& pictureName = {});
void FullScreenShot(PathCallback finishCB, const QString& pictureName = {});

QThreadPool& Packers(); // they write the files

}
