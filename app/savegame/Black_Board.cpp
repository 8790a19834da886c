#include "app/savegame/Black_Board.h"
#include "engine/run/Loop.h"
#include "sdk/core/data/JsonUtil.h"
#include "ui/panels/UISystem.h"

using Quelto::Error;
namespace JsonUtil = Quelto::JsonUtil;
namespace ConvertExtensions = Quelto::ConvertExtensions;

Black_Board& Black_Board::Instance() { return service<Black_Board>(); }

void Black_Board::CheckBlockAccountData()
{
    const bool isWatching = m_watch && m_watch->state == Run::Running;
    if (m_all && !isWatching)
        m_watch = loop().startSteps(this, [this] { return CheckBlockUI(); });
}

Steps Black_Board::CheckBlockUI()
{
    const UIPanelDataBase notice("UIPanel_BlackBoard", UIShowLayer::Top);
    auto& panels = UISystem::Instance();
    for (; m_all; co_await WaitSeconds { .2, true })
        if (!panels.TryGetUI(notice.UIPrefabName))
            panels.ShowUI(notice);
    panels.HideUI(notice.UIPrefabName);
}

void Black_Board::Set(bool all, bool cloud)
{
    m_all = all;
    m_cloud = cloud;
    CheckBlockAccountData();
}

// {"block": 1}, or {"block_local": 1} for the cloud only; where both stand there, the first one decides.
void Black_Board::OnReadFirestoreSuccess(const QString& jsonStr)
{
    try {
        const Json flags = JsonUtil::Parse(jsonStr);
        if (!flags.isObject() && !flags.isNull())
            throw Error("these are no flags");
        const auto isSet = [&](const char* name) { return ConvertExtensions::Int(flags[name]) == 1; };
        Set(isSet("block"), !flags.find("block") && isSet("block_local"));
    } catch (const Error& error) {
        Quelto::LogUtils::LogErrorToSDK("Black Board Parse error!", error);
    }
}
