#include "game/promotion/messages/InAppMessageSystem.h"
#include "base/SaveUtils.h"
#include "engine/Stage.h"
#include "game/items/RewardText.h"
#include "game/promotion/games/Activity_CrossPromotion.h"
#include "game/promotion/messages/InAppMessageEvent.h"
#include "game/promotion/messages/UIPanelData_CrossPromotion.h"
#include "game/shell/GameManager.h"
#include "game/shell/rewards/Item_Reward.h"
#include "game/shop/purchase/PayPackDefinition.h"
#include "sdk/bridge/BraxoSdkListener.h"
#include "sdk/core/time/TimerSystem.h"
#include "ui/panels/UISystem.h"

using Quelto::TimerSystem;
using enum InAppMessagePackType;

static constexpr auto currentKey = "Quelto_InAppMessage_CurrentPack", waitingKey = "Quelto_InAppMessage_WaitList",
                      takenKey = "Quelto_InAppMessage_Taken";
static constexpr int mostWaiting = 5, mostTaken = 200;

static Activity_CrossPromotion& games() { return Activity_CrossPromotion::Instance(); }

// ---- What is saved

static std::optional<InAppMessagePackData> readCurrent()
{
    const QString text = SaveUtils::GetString(currentKey);
    if (text.isEmpty())
        return {};
    auto message = InAppMessagePackData::FromSaved(Json::parse(text.toUtf8()));
    if (!message.IsValid()) {
        SaveUtils::SetAside(currentKey);
        SaveUtils::DeleteKey(currentKey); // the player is told once
        return {};
    }
    message.hasShow &= message.Lasts(); // else its panel was open when the game ended, so it comes again
    return message;
}

InAppMessageSystem::InAppMessageSystem() : m_current(readCurrent())
{
    for (const Json& saved : SaveUtils::GetList(waitingKey))
        if (const auto message = InAppMessagePackData::FromSaved(saved); message.IsValid())
            m_waiting << message;
    for (const Json& saved : SaveUtils::GetList(takenKey))
        m_taken << saved["id"].toQString();
}

static void save(const char* key, const Json& value)
{
    if (value.isNull())
        SaveUtils::DeleteKey(key);
    else
        SaveUtils::SetString(key, QString::fromStdString(value.write()));
}

void InAppMessageSystem::Save() const
{
    Json waiting, taken; // null while there are none
    for (const auto& message : m_waiting)
        waiting.add(message.Saved());
    for (const QString& id : m_taken)
        taken.add(Json::Object { { "id", id } });
    save(currentKey, m_current ? m_current->Saved() : Json());
    save(waitingKey, waiting);
    save(takenKey, taken);
}

// ---- What comes

void InAppMessageSystem::InitSystem()
{
    // Where the server's time isn't to be had, the next connection asks again.
    TimerSystem::TryExcuteWithServerUtc([this] {
        if (std::exchange(m_isInit, true))
            return;
        Save();
        TimerSystem::Instance().OnLateUpdatePerSecond.listen(nullptr, [this] { Refresh(); });
        auto& phone = Quelto::BraxoSdkListener::Instance();
        phone.OnInAppMessageDisplayed.listen(nullptr, [this](auto& json) { Receive(json); });
        for (const QString& json : std::exchange(phone.inAppMessageDisplayed_DelayDisplay, {}))
            guard("a message", [&] { Receive(json); });
    });
}

// Of what it promises only what the game has, can give and can show.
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
    default: // TODO(events): CycleGift, if its "remote_key" leads to a gift that can be read
        return false;
    }
}

bool InAppMessageSystem::IsNew(const QString& id) const
{
    return !m_taken.contains(id) && !(m_current && m_current->id == id)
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

// ---- The current one

void InAppMessageSystem::Refresh()
{
    if (m_current && m_current->hasShow && m_current->Lasts() && m_current->ShowEndDate <= TimerSystem::ServerUtcNow())
        Leave();
    if (!m_current && !m_waiting.isEmpty()) {
        m_current = m_waiting.takeFirst();
        Save();
    }
    if (!m_current || m_current->packType != CrossPromotion)
        return;
    using enum Quelto::Activity::ActivityModuleState;
    const auto state = games().InitState();
    const bool isWelcome = !games().HasPromotion() && games().IsPromotionAppID(m_current->crossPromotion_packageID);
    if (state == Closed || state == Error || (state == Success && !isWelcome))
        Leave();
}

bool InAppMessageSystem::HasPicturesOfGame()
{
    const auto now = TimerSystem::ServerUtcNow();
    if (!m_patience.isValid()) {
        m_patience = now.addSecs(60); // then it comes without them: the panel looks for them again
        const QString game = m_current->crossPromotion_packageID;
        games().LoadPicture(game, Activity_CrossPromotion::Art::Background, nullptr,
            [=, this](auto&) { m_hasPictures |= m_current && m_current->crossPromotion_packageID == game; });
        games().IconOf(game); // for the home page
    }
    return m_hasPictures || now >= m_patience;
}

bool InAppMessageSystem::TryShowPackUIAuto()
{
    if (!m_current || m_current->hasShow || m_wasAsked)
        return false;
    const bool isGame = m_current->packType == CrossPromotion;
    if (isGame && !(games().IsOpen() && HasPicturesOfGame()))
        return false;
    m_wasAsked = true; // first: the panel may open at once, and end the message
    if (isGame)
        UISystem::Instance().AddToWaitShowList(UIPanelData_CrossPromotion(m_current->id));
    else
        UISystem::Instance().AddToWaitShowList(UIPanelDataBase("UIPanel_InAppMessage", UIShowLayer::Popup));
    return true;
}

void InAppMessageSystem::SetPackShow(const QString& id)
{
    if (!m_current || m_current->id != id || m_current->hasShow)
        return;
    m_current->hasShow = true;
    if (m_current->Lasts())
        m_current->ShowEndDate = TimerSystem::ServerUtcNow().addSecs(m_current->lifeTime);
    Save();
    if (m_current->packType != CrossPromotion)
        return;
    games().SaveNewPromotion(m_current->crossPromotion_packageID); // which goes on by itself
    Leave();
}

void InAppMessageSystem::SetPackHide(const QString& id)
{
    if (!m_current || m_current->id != id || m_current->Lasts())
        return;
    const auto rewards = RewardText::FromPacks(m_current->RewardsContainer);
    if (m_current->packType != Free)
        Leave();
    else if (SetPackCollect(id)) // nobody turns down a gift by a tap beside it
        GameManager::Instance().GiveRewardItem(rewards, "iam", stage().center());
}

void InAppMessageSystem::Leave()
{
    if (m_current->packType == AD && m_current->hasShow)
        m_maybeWatched << m_current->id;
    m_current.reset();
    m_wasAsked = m_hasPictures = false;
    m_patience = {};
    Save();
}

bool InAppMessageSystem::SetPackCollect(const QString& id)
{
    const bool isThere = (m_current && m_current->id == id) || m_maybeWatched.contains(id);
    if (isThere)
        Take(id);
    return isThere;
}

void InAppMessageSystem::Bought(const PayPackDefinition& pack)
{
    Take(pack.SaveID.mid(qstrlen(InAppMessagePackData::SaveID_InAppMessagePack)));
}

void InAppMessageSystem::Take(const QString& id)
{
    m_taken << id;
    while (m_taken.size() > mostTaken)
        m_taken.removeFirst();
    m_waiting.removeIf([&](auto& message) { return message.id == id; });
    if (m_current && m_current->id == id)
        Leave();
    else
        Save();
    m_maybeWatched.remove(id);
}
