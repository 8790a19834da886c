#include "minigame/host/collection/MatchExhibition.h"
#include "minigame/host/MatchGameManager.h"
#include "minigame/host/collection/UI_MatchCollectGroupItem.h"
#include "minigame/package/state/JigsawActiveManager.h"

REGISTER(MatchExhibition)

using Match::JigsawActiveManager;

constexpr double wallHeight = 757;

static const auto& groups() { return Match::GlobalGameConfig::GetConfig().mJigsawCollectGroupConfig_; }

static bool hasNewPicture(const Match::JigsawCollectGroupConfig& group)
{
    const auto& found = JigsawActiveManager::Instance().CollectionGetTimeDict();
    return std::ranges::any_of(group.mCollectProps_, [&](auto& picture) { return found.value(picture).isNew; });
}

static bool hasReadyChest(const Match::JigsawCollectGroupConfig& group)
{
    return std::ranges::any_of(group.rewardDict.keys(), [&](int pos) {
        return MatchGameManager::Instance().ChestState(group.mId_, pos) == MatchGameManager::Chest::Ready;
    });
}

bool MatchExhibition::IsOpen()
{
    auto& jigsaw = JigsawActiveManager::Instance();
    return !groups().isEmpty() && (!jigsaw.CollectionGetTimeDict().isEmpty() || jigsaw.ChickActive_Jigsaw());
}

bool MatchExhibition::HasNews()
{
    return std::ranges::any_of(groups(), hasNewPicture) || std::ranges::any_of(groups(), hasReadyChest);
}

void MatchExhibition::onCreated()
{
    walls->count = [] { return int(groups().size()); };
    walls->sizeAt = [](int) { return wallHeight; };
    walls->bind = [](QQuickItem* cell, int row) {
        cell->setZ(row); // the white stones on top of a wall stand before the path of the wall above
        qobject_cast<UI_MatchCollectGroupItem*>(cell)->SetData(groups()[row].mId_);
    };
}

// Scrolls to the first wall with a new picture; if there is none, to the first with a chest that is ready.
void MatchExhibition::Refresh()
{
    walls->reload();
    auto news = std::ranges::find_if(groups(), hasNewPicture);
    if (news == groups().end())
        news = std::ranges::find_if(groups(), hasReadyChest);
    if (news == groups().end())
        return;
    const double end = walls->length() - walls->view->height();
    walls->view->setProperty("contentY", std::clamp((news - groups().begin()) * wallHeight, 0., std::max(0., end)));
}
