#include "game/menu/wallpapers/ShareSkinCamera.h"
#include "base/Localization.h"
#include "engine/run/Loop.h"
#include "engine/scene/Stage.h"
#include "sdk/bridge/BraxoSdk.h"
#include "sdk/core/reports/ScreenShotUtil.h"
#include "ui/widgets/controls/AwaitAnswer.h"
#include "ui/widgets/motion/UiMotion.h"
#include "ui/widgets/words/UiTip.h"

REGISTER(ShareSkinCamera)

void ShareSkinCamera::Share(const QString& picture, UiButton* button)
{
    if (picture.isEmpty()) {
        motion::refuse(button);
        return;
    }
    m_isWanted = AwaitAnswer(button);
    const double pixel = 1 / stage().scale(); // canvas units: the photo is as sharp in any window
    lens->setSize(size() * pixel);
    lens->setScale(1 / pixel);
    img_skin->setSource(picture);
    setVisible(true);
    loop().startSteps(this, [this, button] { return TakePhoto(button); });
}

Steps ShareSkinCamera::TakePhoto(QPointer<UiButton> button)
{
    constexpr double untilItIsDrawn = .1;
    co_await WaitSeconds { untilItIsDrawn, true };
    const auto isWanted = [camera = QPointer(this), isFirst = m_isWanted] {
        if (!camera || !isFirst())
            return false;
        camera->Forget();
        return true;
    };
    Quelto::ScreenShotUtil::CaptureCamera(
        this,
        [=](const QString& path) {
            if (isWanted())
                Quelto::BraxoSdk::Instance().SharePhotos(path);
        },
        {},
        [=] {
            if (isWanted())
                UiTip::Say(button, Localization::Translate("Obj/Wallpaper/NotShared"));
        });
}

void ShareSkinCamera::Forget() { setVisible(false); }

void ShareSkinCamera::onDisabled()
{
    Node::onDisabled();
    m_isWanted();
    setVisible(false); // otherwise the camera would draw again when its page comes back
    img_skin->setSource({});
}
