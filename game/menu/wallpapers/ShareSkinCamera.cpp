#include "game/menu/wallpapers/ShareSkinCamera.h"
#include "engine/Loop.h"
#include "engine/Stage.h"
#include "game/shell/GameManager.h"
#include "sdk/bridge/BraxoSdk.h"
#include "sdk/core/reports/ScreenShotUtil.h"
#include "ui/widgets/controls/AwaitAnswer.h"

REGISTER(ShareSkinCamera)

void ShareSkinCamera::Share(const QString& skin, UiButton* button)
{
    if (skin.isEmpty() || button->waiting())
        return;
    m_isDone = AwaitAnswer(button);
    const double pixel = 1 / stage().scale(); // as sharp as the file, whatever the window's size
    lens->setSize(size() * pixel);
    lens->setScale(1 / pixel);
    GameManager::ShowPicture(img_skin, skin);
    setVisible(true);
    constexpr double untilItIsDrawn = .1;
    loop().after(untilItIsDrawn, this, [this] { TakePhoto(); });
}

void ShareSkinCamera::TakePhoto()
{
    if (!m_isDone)
        return;
    Quelto::ScreenShotUtil::CaptureCamera(this, [camera = QPointer(this)](const QString& path) {
        if (!camera || !camera->m_isDone)
            return;
        camera->Forget();
        Quelto::BraxoSdk::Instance().SharePhotos(path);
    });
}

void ShareSkinCamera::Forget()
{
    if (const auto end = std::exchange(m_isDone, {}))
        end();
    setVisible(false);
}
