#include "game/offers/remote/DailyGiftManager.h"
#include "base/AnalyticsUtil.h"
#include "base/ExtensionTool.h"
#include "base/TimeManager.h"
#include "game/mainline/orders/MainlineDynamicRewardManager.h"
#include "ui/panels/UISystem.h"

static constexpr auto trolleySlot = "dailygift_";

DailyGiftManager& DailyGiftManager::Instance() { return single<DailyGiftManager>(); }

void DailyGiftManager::Init()
{
    m_steps = RemoteGiftInfo::ReadAll("daily_pack").value_or(QList<RemoteGiftInfo>());
    for (auto& step : m_steps)
        step.pack.SaveID = "DailyGift:" + step.saveID;
    BeginDay();
    Quelto::TimerSystem::Instance().RefreshOnNextDay.listen(nullptr, [this] { BeginDay(); });
}

void DailyGiftManager::BeginDay()
{
    const QDateTime today = ExtensionTool::TodayZeroUtcTime();
    if (LastOpenTime == today)
        return;
    LastOpenTime = today;
    hasbought = 0;
    MainlineDynamicRewardManager::Instance().TryRemoveByStartWithName(trolleySlot);
}

bool DailyGiftManager::ChickOpen() const { return m_steps.value(hasbought).IsUnlocked(); }

QDateTime DailyGiftManager::GetEndTime() const { return LastOpenTime->addDays(1); }

void DailyGiftManager::OpenGift()
{
    BeginDay(); // at midnight, yesterday's pack would close the panel at once
    UISystem::Instance().ShowUI(UIPanelDataBase("UIPanel_DailyGift", UIShowLayer::Popup));
}

PayPackDefinition DailyGiftManager::Pack() const
{
    const auto step = m_steps.value(hasbought);
    return step.Pack(trolleySlot + step.saveID, GetEndTime());
}

int DailyGiftManager::StepsToCome() const
{
    int steps = 0;
    while (m_steps.value(hasbought + steps + 1).IsUnlocked())
        ++steps;
    return steps;
}

// A pack that was sold on another day, or paid twice, doesn't count as one of today's.
void DailyGiftManager::Bought(const PayPackDefinition& pack)
{
    if (pack.refreshTime == GetEndTime().toSecsSinceEpoch() && pack.SaveID == m_steps.value(hasbought).pack.SaveID)
        hasbought = hasbought + 1;
    AnalyticsUtil::trackActivityEvent(pack.SaveID.section(':', 1), pack.SaveID, pack.Cost, true);
}
