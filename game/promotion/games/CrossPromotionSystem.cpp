#include "game/promotion/games/CrossPromotionSystem.h"
#include "base/TimeManager.h"
#include "engine/data/Catalogue.h"
#include "game/shell/GameManager.h"
#include "sdk/bridge/BraxoSdk.h"
#include "sdk/core/data/DataExtensions.h"
#include "ui/panels/UISystem.h"

using Quelto::BraxoSdk;

static qint64 now() { return TimeManager::UtcNow().toMSecsSinceEpoch(); }

CrossPromotionSystem& CrossPromotionSystem::Instance() { return single<CrossPromotionSystem>(); }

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
    Quelto::ConvertExtensions::TryDeserializeObject(document, m_document);
    const QString own = BraxoSdk::Instance().GetConfig(BraxoSdk::CONFIG_KEY_PACKAGE_NAME);
    const auto* entry = Find(own); // all of our games share the list
    m_currentApp = entry ? std::optional(*entry) : std::nullopt;
    m_document.app_info.removeIf([&](const auto& game) { return game.Is(own); });
}

QList<CrossPromotionInfo> CrossPromotionSystem::GetShowMoreGameAppInfo() const
{
    auto games = CrossPromotionInfos();
    games.removeIf([](const auto& game) { return game.bg.isEmpty() || game.icon.isEmpty() || game.banner.isEmpty(); });
    return games;
}

void CrossPromotionSystem::CheckCanShow()
{
    if (m_isActive && !IsShowingResumePromotion() && CanShowResumePromotion())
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
    const auto popup = std::make_shared<UIPanelDataBase>("PennocUI_ResumePromotion", UIShowLayer::Popup);
    popup->ShowStartCallBack = [this](auto*) { m_lastShow = now(); };
    m_popup = popup;
    UISystem::Instance().AddToWaitShowList(popup);
}

QList<CrossPromotionInfo> CrossPromotionSystem::GetShowResumePromotionAppInfo() const
{
    auto games = CrossPromotionInfos();
    games.removeIf([](const auto& game) { return game.bottom.isEmpty(); });
    Quelto::DataExtensions::Shuffle(games);
    return games;
}
