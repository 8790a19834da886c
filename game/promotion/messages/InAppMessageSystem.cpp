#include "game/promotion/messages/InAppMessageSystem.h"
#include "base/SaveUtils.h"
#include "engine/scene/Stage.h"
#include "game/events/activity/Activity_CycleGift.h"
#include "game/items/RewardText.h"
#include "game/promotion/games/Activity_CrossPromotion.h"
#include "game/promotion/messages/InAppMessageEvent.h"
#include "game/promotion/messages/UIPanelData_CrossPromotion.h"
#include "game/shell/GameManager.h"
#include "game/shell/rewards/Item_Reward.h"
#include "game/shop/purchase/PayPackDefinition.h"
#include "sdk/bridge/BraxoSdkListener.h"
#include "sdk/cloud/activity/ActivitySystem.h"
#include "sdk/core/time/TimerSystem.h"
#include "ui/panels/UISystem.h"

using Quelto::TimerSystem;
using enum InAppMessagePackType;
using Quelto::Activity::ActivityModuleState::Success;

static constexpr auto currentKey = "Quelto_InAppMessage_CurrentPack", waitingKey = "Quelto_InAppMessage_WaitList",
                      takenKey = "Quelto_InAppMessage_Taken";
static constexpr int mostWaiting = 5;

static bool isRecent(const QDateTime& time) // less than half a day ago
{
    return time.isValid() && time.secsTo(TimerSystem::ServerUtcNow()) < 12 * 60 * 60;
}

static Activity_CrossPromotion& games() { return Activity_CrossPromotion::Instance(); }
static Activity_CycleGift& gifts() { return Activity_CycleGift::Instance(); }

// ---- What is saved

static std::optional<InAppMessagePackData> readCurrent()
{
    const QString text = SaveUtils::GetString(currentKey);
    if (text.isEmpty())
        return {};
    auto message = InAppMessagePackData::FromSaved(Json::parse(text.toUtf8()));
    if (!message.IsValid()) {
        SaveUtils::SetAside(currentKey);
        return {};
    }
    // The game ended while the panel was open, so a message that doesn't last comes again.
    message.hasShow &= message.Lasts();
    return message;
}

InAppMessageSystem::InAppMessageSystem() : m_current(readCurrent())
{
    for (const Json& saved : SaveUtils::GetList(waitingKey))
        if (const auto message = InAppMessagePackData::FromSaved(saved); message.IsValid())
            m_waiting << message;
    for (const Json& saved : SaveUtils::GetList(takenKey))
        m_taken[saved["id"].toQString()] = SaveUtils::FromTicks(saved["at"].toInt());
    Save(); // the player is told only once of damaged messages
}

static void save(const char* key, const Json& value)
{
    if (value.isNull())
        SaveUtils::DeleteKey(key);
    else
        SaveUtils::SetString(key, QString::fromStdString(value.write()));
}

InAppMessageSystem& InAppMessageSystem::Instance() { return single<InAppMessageSystem>(); }

void InAppMessageSystem::Save() const
{
    Json waiting, taken; // null while there are none
    for (const auto& message : m_waiting)
        waiting.add(message.Saved());
    for (const auto& [id, time] : m_taken.asKeyValueRange())
        taken.add(Json::Object { { "id", id }, { "at", SaveUtils::Ticks(time) } });
    save(currentKey, m_current ? m_current->Saved() : Json());
    save(waitingKey, waiting);
    save(takenKey, taken);
}

Json InAppMessageSystem::GetSaveDataToFirestore() const
{
    Json::Object all;
    for (const char* key : { currentKey, waitingKey, takenKey })
        all.emplace_back(key, SaveUtils::GetString(key));
    return all;
}

void InAppMessageSystem::SetSaveDataFromFirestore(const Json& data)
{
    if (!data.isObject())
        return;
    const InAppMessageSystem here; // read from the saved game, since another player's messages may be in memory
    for (const char* key : { currentKey, waitingKey, takenKey })
        SaveUtils::SetString(key, data[key].toQString());
    InAppMessageSystem copy;
    auto come = here.m_waiting;
    if (here.m_current)
        come.prepend(*here.m_current);
    for (const auto& message : come)
        if (copy.IsNew(message.id))
            copy.m_waiting << message;
    copy.Save();
}

// ---- Messages that come

void InAppMessageSystem::InitSystem()
{
    // If the server's time isn't to be had, the next connection asks again.
    TimerSystem::TryExcuteWithServerUtc([this] {
        if (std::exchange(m_isInit, true))
            return;
        TimerSystem::Instance().OnLateUpdatePerSecond.listen(nullptr, [this] { Refresh(); });
        auto& phone = Quelto::BraxoSdkListener::Instance();
        phone.OnInAppMessageDisplayed.listen(nullptr, [this](auto& json) { Receive(json); });
        for (const QString& json : std::exchange(phone.inAppMessageDisplayed_DelayDisplay, {}))
            guard("a message", [&] { Receive(json); });
    });
}

// Leaves out rewards that this game doesn't have, can't give or can't show.
static Quelto::RewardPackContainer realOnes(const Quelto::RewardPackContainer& promised)
{
    Quelto::RewardPackContainer real(promised.Source());
    for (const auto& reward : RewardText::FromPacks(promised))
        if (GameManager::Instance().CanGive(reward) && Item_Reward::CanShow(reward))
            real.AddReward({ reward.name, std::min(reward.num, reward.MostAtOnce()) });
    return real;
}

static bool makesSense(const InAppMessagePackData& message)
{
    const bool holdsSomething = message.RewardsContainer.Count();
    switch (message.packType) {
    case Gems:
    case Coins:
        return holdsSomething && message.costNum > 0;
    case Pay:
        return holdsSomething && message.payID.toInt() > 0;
    case AD:
    case Free:
        return holdsSomething;
    case UI:
        return true;
    case CrossPromotion:
        return !message.crossPromotion_packageID.isEmpty();
    case CycleGift:
        return ActivityConfig_CycleGift(message.cycleGift_RemoteConfig).LoadState == Success;
    default:
        return false;
    }
}

bool InAppMessageSystem::WasJustTaken(const QString& id) const { return isRecent(m_taken.value(id)); }

bool InAppMessageSystem::IsNew(const QString& id) const
{
    return !WasJustTaken(id) && !IsCurrent(id)
        && std::ranges::none_of(m_waiting, [&](auto& message) { return message.id == id; });
}

void InAppMessageSystem::Receive(const QString& json)
{
    const auto data = InAppMessageData::Parse(json);
    InAppMessageEvent::Instance().Tell(data);
    InAppMessagePackData message(data);
    message.RewardsContainer = realOnes(message.RewardsContainer);
    if (message.packType == Event || !IsNew(message.id))
        return;
    if (!message.IsValid() || !makesSense(message))
        return qWarning("a message that makes no sense: %s", qPrintable(json));
    while (m_waiting.size() >= mostWaiting)
        m_waiting.removeFirst();
    m_waiting << message;
    Save();
}

// ---- The current message

// Promotions and gift chains run one at a time. If theirs is closed, or unknown to this game, the message is dropped.
static bool isWelcome(const InAppMessagePackData& message)
{
    if (message.packType == CrossPromotion)
        return games().IsOpen() && !games().HasPromotion()
            && games().IsPromotionAppID(message.crossPromotion_packageID);
    return message.packType != CycleGift || message.hasShow || (gifts().IsOpen() && !gifts().HasCycleGift());
}

void InAppMessageSystem::Refresh()
{
    if (m_current && m_current->hasShow && m_current->Lasts() && m_current->ShowEndDate <= TimerSystem::ServerUtcNow())
        Leave();
    if (!m_current && !m_waiting.isEmpty()) {
        m_current = m_waiting.takeFirst();
        Save();
    }
    if (m_current && Quelto::Activity::ActivitySystem::Instance().InitState() == Success && !isWelcome(*m_current))
        Leave();
}

bool InAppMessageSystem::HasPicturesOfGame()
{
    const auto now = TimerSystem::ServerUtcNow();
    if (!m_patience.isValid()) {
        // After that the message comes without pictures, and the panel asks for them again.
        m_patience = now.addSecs(60);
        const QString game = m_current->crossPromotion_packageID;
        games().LoadPicture(
            game, Activity_CrossPromotion::Art::Background, nullptr, [=, id = m_current->id, this](auto&) {
                if (IsCurrent(id))
                    m_patience = now;
            });
        games().IconOf(game); // for the home page
    }
    return now >= m_patience;
}

// The first message that may come now has its turn: no gift waits behind something for money.
bool InAppMessageSystem::ChooseOne(bool maySell)
{
    const auto mayCome = [=](auto& message) { return message.packType == Pay ? maySell : isWelcome(message); };
    if (mayCome(*m_current))
        return true;
    const auto next = std::ranges::find_if(m_waiting, mayCome);
    if (next == m_waiting.end())
        return false;
    std::swap(*m_current, *next);
    std::rotate(m_waiting.begin(), next, next + 1); // the message that was passed over is still the oldest
    m_patience = {};
    Save();
    return true;
}

bool InAppMessageSystem::TryShowPackUIAuto(bool maySell)
{
    if (!m_current || m_current->hasShow || !ChooseOne(maySell))
        return false;
    if (m_current->packType != CrossPromotion)
        UISystem::Instance().AddToWaitShowList(UIPanelDataBase("UIPanel_InAppMessage", UIShowLayer::Popup));
    else if (HasPicturesOfGame())
        UISystem::Instance().AddToWaitShowList(UIPanelData_CrossPromotion(m_current->id));
    else
        return false;
    return true;
}

void InAppMessageSystem::SetPackShow(const QString& id)
{
    if (!IsCurrent(id) || m_current->hasShow)
        return;
    m_current->hasShow = true;
    if (m_current->Lasts())
        m_current->ShowEndDate = TimerSystem::ServerUtcNow().addSecs(m_current->lifeTime);
    Save();
    if (m_current->packType == CycleGift)
        gifts().SaveNewCycleGiftPack(m_current->cycleGift_RemoteConfig, m_current->cycleGift_RemoteConfigKey);
    if (m_current->packType != CrossPromotion)
        return;
    games().SaveNewPromotion(m_current->crossPromotion_packageID); // the promotion goes on when the message has ended
    Take(id);
}

void InAppMessageSystem::SetPackHide(const QString& id)
{
    if (!IsCurrent(id) || m_current->Lasts())
        return;
    if (isGameLeaving) { // the player hasn't closed it: it opens again, in whichever game goes on
        m_current->hasShow = false;
        return Save();
    }
    if (m_current->packType == Free) // a gift isn't lost by a tap beside the panel
        SetPackCollect(*m_current, stage().center());
    else
        Leave();
}

void InAppMessageSystem::Leave()
{
    m_current.reset();
    m_patience = {};
    Save();
}

// ---- What a message gives

bool InAppMessageSystem::CanCollect(const InAppMessagePackData& message) const
{
    return IsCurrent(message.id) || (message.packType == AD && !WasJustTaken(message.id));
}

void InAppMessageSystem::SetPackCollect(InAppMessagePackData message, QPointF from)
{
    if (!CanCollect(message))
        return;
    Take(message.id);
    GameManager::Instance().GiveRewardItem(RewardText::FromPacks(message.RewardsContainer), "iam", from);
}

void InAppMessageSystem::Bought(const PayPackDefinition& pack)
{
    auto all = m_waiting; // a message that was paid for before a restart may wait again
    if (m_current)
        all << *m_current;
    const auto sold = std::ranges::find_if(all, [&](auto& message) {
        const auto offer = message.ForSale();
        return pack.SaveID == offer.SaveID && pack.refreshTime == offer.refreshTime;
    });
    if (sold != all.end()) // if not, the message has ended, and the purchase came late
        Take(sold->id);
}

void InAppMessageSystem::Take(QString id)
{
    m_taken.removeIf([](auto taken) { return !isRecent(taken.value()); });
    m_taken[id] = TimerSystem::ServerUtcNow();
    m_waiting.removeIf([&](auto& message) { return message.id == id; });
    if (IsCurrent(id))
        Leave();
    else
        Save();
}
