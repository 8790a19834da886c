#include "minigame/host/collection/UI_MatchCollectChestItem.h"
#include "base/AssetSystem.h"
#include "engine/run/Tween.h"
#include "engine/scene/Scene.h"
#include "game/shell/tips/ShowBagReward.h"
#include "minigame/host/MatchGameManager.h"
#include "minigame/package/levels/GlobalGameConfig.h"
#include "minigame/package/state/JigsawActiveManager.h"

REGISTER(UI_MatchCollectChestItem)

void UI_MatchCollectChestItem::onCreated()
{
    onClick = [this] { ClaimReward(); };
    MatchGameManager::Instance().changed.listen(this, &UI_MatchCollectChestItem::Refresh);
}

void UI_MatchCollectChestItem::SetClaim(const QString& group, int pos)
{
    m_group = group;
    m_pos = pos;
    t_num->SetText(QString::number(pos));
    const auto& groups = Match::GlobalGameConfig::GetConfig().mJigsawCollectGroupConfig_;
    const auto place = std::ranges::find(groups, group, &Match::JigsawCollectGroupConfig::mId_) - groups.begin();
    const UiRamp ramps[] { palette().coral, palette().berry, palette().teal, palette().blue };
    chest->SetRamp(ramps[place % std::size(ramps)]);
    Refresh();
}

void UI_MatchCollectChestItem::ShowNext()
{
    const QString picture = Match::JigsawActiveManager::Instance().NowActiveJigsaw().value(0).BGid;
    setVisible(false);
    for (const auto& group : Match::GlobalGameConfig::GetConfig().mJigsawCollectGroupConfig_)
        if (group.mCollectProps_.contains(picture))
            for (const int pos : group.rewardDict.keys()) {
                SetClaim(group.mId_, pos);
                setVisible(true);
                if (MatchGameManager::Instance().ChestState(group.mId_, pos) != MatchGameManager::Chest::Claimed)
                    return;
            }
}

void UI_MatchCollectChestItem::Refresh()
{
    const auto state = MatchGameManager::Instance().ChestState(m_group, m_pos);
    const bool isReady = state == MatchGameManager::Chest::Ready, isClaimed = state == MatchGameManager::Chest::Claimed;
    t_num->SetReached(isReady || isClaimed);
    go_light->setVisible(isReady);
    go_claimed->setVisible(isClaimed);
    chest->SetOpen(isClaimed);
    chest->SetEmpty(isClaimed);
    tw::kill(chest);
    chest->setRotation(0);
    if (isReady)
        Shake();
}

void UI_MatchCollectChestItem::Shake()
{
    const auto shake = tw::sequence();
    for (const auto& [degrees, seconds] : { std::pair { 10, .1 }, { -10, .2 }, { 10, .2 }, { -10, .2 }, { 0, .1 } })
        shake->append(tw::turn(chest, degrees, seconds));
    shake->interval(1);
    tw::play(shake, chest)->loops = -1;
}

void UI_MatchCollectChestItem::ClaimReward()
{
    auto& game = MatchGameManager::Instance();
    if (game.TryClaimChest(m_group, m_pos))
        return;
    destroyItem(m_bubble);
    m_bubble = qobject_cast<ShowBagReward*>(AssetSystem::Instance().Instantiate("ShowBagReward", stage().canvas));
    m_bubble->SetReward(game.GetGroupChestReward(m_group, m_pos));
    m_bubble->PointAt(this);
}

void UI_MatchCollectChestItem::onDisabled() { destroyItem(m_bubble); }
