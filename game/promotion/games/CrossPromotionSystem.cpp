#include "game/promotion/games/CrossPromotionSystem.h"
#include "base/TimeManager.h"
#include "engine/Catalogue.h"
#include "game/shell/GameManager.h"
#include "sdk/bridge/BraxoSdk.h"
#include "sdk/core/data/DataExtensions.h"
#include "ui/panels/UISystem.h"

using namespace Quelto;

static qint64 now() { return TimeManager::UtcNow().toMSecsSinceEpoch(); }

void CrossPromotionSystem::InitSystem()
{
    Parse(catalogue().read("settings/OurGames.json"));
    GameManager::Instance().paused.listen(nullptr, [this](bool isPaused) {
        if (isPaused)
            m_lastPause = now();
    });
}

void CrossPromotionSystem::Parse(const QString& document)
{
    ConvertExtensions::TryDeserializeObject(document, m_document);
    const QString own = BraxoSdk::Instance().GetConfig(BraxoSdk::CONFIG_KEY_PACKAGE_NAME);
    m_document.app_info.removeIf([&](const auto& game) { return game.Is(own); }); // all of our games share the list
}

void CrossPromotionSystem::CheckCanShow()
{
    if (CanShowResumePromotion())
        ShowResumePromotionUI();
}

bool CrossPromotionSystem::CanShowResumePromotion()
{
    const auto& rule = m_document.resume_promotion;
    if (!rule.show)
        return false;
    if (!m_firstEnter.exists()) {
        m_firstEnter = now();
        return false;
    }
    const auto hasPassed = [](int seconds, qint64 since) { return since + seconds * 1000LL <= now(); };
    return hasPassed(rule.freshman_delay, m_firstEnter) && hasPassed(rule.pause_delay, m_lastPause)
        && hasPassed(rule.interval, m_lastShow) && !GetShowResumePromotionAppInfo().isEmpty();
}

void CrossPromotionSystem::ShowResumePromotionUI()
{
    m_lastShow = now();
    UISystem::Instance().AddToWaitShowList(UIPanelDataBase("PennocUI_ResumePromotion", UIShowLayer::Popup));
}

QList<CrossPromotionInfo> CrossPromotionSystem::GetShowResumePromotionAppInfo() const
{
    auto games = CrossPromotionInfos();
    games.removeIf([](const auto& game) { return game.bottom.isEmpty(); });
    DataExtensions::Shuffle(games);
    return games;
}
