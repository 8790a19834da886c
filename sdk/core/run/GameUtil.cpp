#include "sdk/core/run/GameUtil.h"
#include "engine/run/Pace.h"
#include "engine/scene/Stage.h"
#include "engine/wiring/Single.h"
#include "sdk/bridge/BraxoSdk.h"
#include <QLoggingCategory>
#include <QScreen>

namespace Quelto {

int GameUtil::FrameRateFor(double refreshRate) { return std::clamp(qRound(refreshRate), 60, 120); }

void GameUtil::AutoCheckGameQuality()
{
    pace().framesPerSecond = FrameRateFor(stage().window.screen()->refreshRate());
    qInfo("Set FrameRate %d", pace().framesPerSecond);
}

void GameUtil::UnEnableDebug() { QLoggingCategory::setFilterRules("*.debug=false\n*.info=false"); }

QString GameUtil::GetVersion()
{
    struct Version {
        QString name;
    };
    QString& name = single<Version>().name;
    if (name.isEmpty())
        name = BraxoSdk::Instance().GetConfig(BraxoSdk::CONFIG_KEY_VERSION_NAME);
    return name;
}

QRectF GameUtil::GetMainCameraViewportToWorldRect()
{
    const QSizeF canvas = stage().canvas->size();
    return { stage().canvasToWorld({ 0, canvas.height() }), canvas / Stage::unit };
}

bool GameUtil::IsInScreen(QPointF worldPos) { return GetMainCameraViewportToWorldRect().contains(worldPos); }

}
