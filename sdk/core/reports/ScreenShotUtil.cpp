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
    constexpr int quick = 80; // files are a little larger than at best, but written in half the time
    QDir().mkpath(QFileInfo(path).path());
    QSaveFile file(path); // whoever still reads the old picture can read on to its end
    return file.open(QFile::WriteOnly) && image.save(&file, "PNG", quick) && file.commit();
}

// Packing a picture takes as long as many frames. So it has threads of its own, apart from Qt's for scaling pictures.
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
    // The callback holds `shot`, so that it lives until the picture is there.
    QObject::connect(
        shot.data(), &QQuickItemGrabResult::ready, &stage(),
        [=] {
            if (!shot->image().isNull()) // null: the item has gone meanwhile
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
