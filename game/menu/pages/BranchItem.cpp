#include "game/menu/pages/BranchItem.h"
#include "base/Localization.h"
#include "game/mainline/orders/TaskGoalsManager.h"
#include "game/seasons/boards/BranchSystem.h"

REGISTER(BranchItem)

using Localization::Translate;

static constexpr int previews = 5;

MergeLevelType BranchItem::OpenSeason()
{
    constexpr int firstLevel = 5; // from this level on there is a stall, though it may still be closed
    const auto& season = BranchSystem::Instance();
    const auto board = season.Board();
    const bool isSeen = season.HasClaimAllReward(board)
        ? season.isStallDone
        : TaskGoalsManager::Instance().curLevelIndex() >= firstLevel && season.IsRunning(board);
    return isSeen ? board : MergeLevelType::none;
}

bool BranchItem::IsSeasonWon() const
{
    return IsBranch(m_board) && PointsBoard::Of(m_board)->HasClaimAllReward(m_board);
}

void BranchItem::onCreated()
{
    StallItem::onCreated();
    connect(text_countDown, &ClockItem::changed, this, [this] {
        if (!PointsBoard::Of(m_board)->IsRunning(m_board) && !IsSeasonWon())
            Close();
    });
}

void BranchItem::Show(MergeLevelType board)
{
    const auto& event = *PointsBoard::Of(board);
    const QString level = QString::number(event.OpenLevel());
    Fill(board, event.GetRewardItem(board, previews),
        event.IsUnlocked() ? QString() : Translate("Obj/Chain/EctypeDescribe2", { level }));
    text_countDown->over = Translate("Obj/Chain/EctypeDescribe11");
    text_countDown->RefreshEndTime(event.End(board), TimeManager::UtcNow);
    if (event.HasClaimAllReward(board))
        btn_enter->SetText(Translate(IsBranch(board) ? "Obj/Chain/EctypeDescribe11" : "Obj/Festival/Festival1Btn"));
}

QString BranchItem::Description() const // the keys go in pairs: "SpurLine4Title", "SpurLine4Describe"
{
    return Translate(PointsBoard::Of(m_board)->Title(m_board).replace("Title", "Describe"));
}

bool BranchItem::Enter()
{
    if (!IsSeasonWon())
        return PointsBoard::Of(m_board)->EnterGame(m_board);
    BranchSystem::Instance().isStallDone = false;
    Close();
    return false;
}
