#include "sdk/core/reports/ScreenShotUtil.h"
#include "engine/DataFolder.h"
#include "engine/Loop.h"
#include "engine/Stage.h"
#include <QDir>
#include <QQuickItemGrabResult>

namespace Quelto {

static void save(const QImage& image, const QString& pictureName, const ScreenShotUtil::PathCallback& callback)
{
    const QString folder = dataFolder() + "/ScreenShot";
    const QString path = folder + "/" + (pictureName.isEmpty() ? "tempScreenShot" : pictureName) + ".png";
    QDir().mkpath(folder);
    constexpr int quick = 80; // a little larger than at best, and there in half the time
    if (!image.convertToFormat(QImage::Format_RGB888).save(path, "PNG", quick))
        qWarning("%s can't be written", qPrintable(path));
    else if (callback)
        callback(path);
}

void ScreenShotUtil::CaptureCamera(QQuickItem* view, PathCallback callback, const QString& pictureName)
{
    const auto shot = view->grabToImage();
    if (!shot)
        return qWarning("no picture of an item without a size or a visible window");
    // The picture holds itself until it is there.
    QObject::connect(
        shot.data(), &QQuickItemGrabResult::ready, &stage(),
        [shot, callback, pictureName] {
            if (!shot->image().isNull()) // else the item has gone meanwhile
                save(shot->image(), pictureName, callback);
        },
        Qt::SingleShotConnection);
}

void ScreenShotUtil::CaptureScreenShot(const QRectF& rect, PathCallback finishCB, const QString& pictureName)
{
    loop().atEndOfFrame([=] {
        const QImage screen = stage().window.grabWindow();
        const double pixels = stage().scale() * screen.devicePixelRatio();
        const QRectF part(rect.topLeft() * pixels, rect.size() * pixels);
        save(rect.isEmpty() ? screen : screen.copy(part.toRect()), pictureName, finishCB);
    });
}

void ScreenShotUtil::FullScreenShot(PathCallback finishCB, const QString& pictureName)
{
    CaptureScreenShot({}, std::move(finishCB), pictureName);
}

}
