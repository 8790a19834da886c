#include "sdk/core/reports/ScreenShotUtil.h"
#include "engine/data/DataFolder.h"
#include "engine/run/Loop.h"
#include "engine/scene/Stage.h"
#include "engine/wiring/Guard.h"
#include "engine/wiring/Single.h"
#include <QCoreApplication>
#include <QDir>
#include <QQuickItemGrabResult>
#include <QSaveFile>

namespace Quelto {

static bool write(const QImage& image, const QString& path)
{
    constexpr int quick = 80; // a little larger than at best, and there in half the time
    QDir().mkpath(QFileInfo(path).path());
    QSaveFile file(path); // whoever still reads the one before reads it to its end
    return file.open(QFile::WriteOnly) && image.save(&file, "PNG", quick) && file.commit();
}

// To pack a picture takes as long as many frames: that happens beside them, and not where Qt scales pictures for them.
QThreadPool& ScreenShotUtil::Packers()
{
    struct Packing {
        QThreadPool pool;
    };
    return single<Packing>().pool;
}

static void save(const QImage& image, const QString& pictureName, const ScreenShotUtil::PathCallback& callback,
    const ScreenShotUtil::FailCB& failCB = {})
{
    const QString name = pictureName.isEmpty() ? "tempScreenShot" : pictureName;
    const QString path = dataFolder() + "/ScreenShot/" + name + ".png";
    ScreenShotUtil::Packers().start([=, image = image.convertToFormat(QImage::Format_RGB888)] {
        const bool isWritten = write(image, path);
        QMetaObject::invokeMethod(qApp, [=] {
            if (!isWritten)
                qWarning("%s can't be written", qPrintable(path));
            guard("a written picture", [&] {
                if (isWritten && callback)
                    callback(path);
                else if (!isWritten && failCB)
                    failCB();
            });
        });
    });
}

void ScreenShotUtil::CaptureCamera(QQuickItem* view, PathCallback callback, const QString& pictureName, FailCB failCB)
{
    const auto shot = view->grabToImage();
    if (!shot) {
        qWarning("no picture of an item without a size or a visible window");
        return failCB ? failCB() : void();
    }
    // The picture holds itself until it is there.
    QObject::connect(
        shot.data(), &QQuickItemGrabResult::ready, &stage(),
        [=] {
            if (!shot->image().isNull()) // else the item has gone meanwhile
                save(shot->image(), pictureName, callback, failCB);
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
