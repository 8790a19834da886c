#include "game/seasons/festival/UIPanel_FestivalRedeem.h"
#include "base/ExtensionTool.h"
#include "base/Localization.h"
#include "game/mainline/screen/UI_TaskItemEvent.h"
#include "game/seasons/boards/FestivalSystem.h"
#include "game/seasons/festival/FestivalRewardItem.h"
#include "game/seasons/festival/UIPanelData_FestivalRedeem.h"

REGISTER(UIPanel_FestivalRedeem)

using Localization::Translate;

static FestivalSystem& festivals() { return FestivalSystem::Instance(); }

void UIPanel_FestivalRedeem::OnInitUI()
{
    FairPanel::OnInitUI();
    curLevelType = data<UIPanelData_FestivalRedeem>()->levelType;
    scrollView->count = [this] { return int(festivals().Track(curLevelType).steps.size()); };
    scrollView->sizeAt = [this](int row) {
        constexpr double storey = 358, fence = 70; // room for the fence below the last floor
        return row + 1 < scrollView->count() ? storey : storey + fence;
    };
    scrollView->bind
        = [this](QQuickItem* cell, int row) { static_cast<FestivalRewardItem*>(cell)->SetData(curLevelType, row + 1); };
    // The player pays what the button says, even if a new price comes from afar.
    const int cost = FestivalSystem::GemCost();
    btn_buy->SetText(QString::number(cost));
    btn_buy->onClick = [=, this] { festivals().BuyGemReward(curLevelType, cost); };
    btn_EnterGame->onClick = [this] {
        festivals().EnterGame(curLevelType);
        Close();
    };
}

bool UIPanel_FestivalRedeem::IsOnOffer() const
{
    return FairPanel::IsOnOffer() && !festivals().Track(curLevelType).steps.isEmpty();
}

Steps UIPanel_FestivalRedeem::OnShowUI()
{
    if (!IsOnOffer()) { // the festival has ended
        Close();
        co_return;
    }
    emit dressed();
    img_top->setSource(UI_TaskItemEvent::HostOf(curLevelType));
    t_title->SetText(Translate(festivals().Title(curLevelType)));
    tmp_Time->RefreshEndTime(festivals().End(curLevelType), TimeManager::UtcNow);
    t_free->SetText(Translate("Obj/Festival/Free"));
    t_luxury->SetText(Translate("Obj/Festival/Luxury"));
    btn_buy->SetSub(Translate("Obj/Festival/AllLuxury"));
    t_bought->SetText(Translate("Obj/Chain/PaidButton"));
    btn_EnterGame->SetText(Translate("Obj/Fair/To_" + GetName(curLevelType)));
    tmp_noEnoughLv->SetText(Translate("Obj/Chain/EctypeDescribe2", { QString::number(festivals().OpenLevel()) }));
    scrollView->reload();
    RefreshView();
    festivals().refreshed.listen(this, &UIPanel_FestivalRedeem::RefreshView);

    const int floor = JumpRewardPos();
    const auto now = TimeManager::ServerUtcNow();
    const bool isFirst = !ExtensionTool::IsDateToday(m_firstEff, now);
    if (isFirst) {
        m_firstEff = now;
        scrollView->jump(floor);
        FirstOpenEffect();
    }
    co_await FairPanel::OnShowUI();
    constexpr double glides = .4, untilSeen = .25;
    if (isFirst || floor == 0 || scrollView->position() > 0) // in view already, or the player scrolls
        co_return;
    column->SwallowTaps(glides + untilSeen);
    scrollView->jump(floor, glides, QEasingCurve::InOutSine);
}

void UIPanel_FestivalRedeem::RefreshView()
{
    const bool isGemBuy = festivals().ChickGemBuy(curLevelType);
    progress->Show(curLevelType, festivals().ReturnCurScore(curLevelType));
    scrollView->refresh();
    btn_buy->setVisible(festivals().IsLuxuryOnSale(curLevelType));
    go_buyED->setVisible(isGemBuy);
    btn_EnterGame->setVisible(festivals().IsUnlocked());
    btn_EnterGame->SetPulse(!festivals().HasCanClaim(curLevelType)); // gifts come first
    go_noEnoughLevel->setVisible(!festivals().IsUnlocked());
}

int UIPanel_FestivalRedeem::JumpRewardPos() const
{
    const auto& track = festivals().Track(curLevelType);
    for (int floor = 0; floor < track.steps.size(); ++floor)
        for (const auto side : { RewardLadder::Free, RewardLadder::Paid })
            if (track.Of(track.steps[floor].key, side) == RewardLadder::Ready)
                return floor;
    return festivals().GetPointProgress(curLevelType, festivals().ReturnCurScore(curLevelType)).number - 1;
}

void UIPanel_FestivalRedeem::FirstOpenEffect() // the windows light up from below
{
    const auto floors = scrollView->cells<FestivalRewardItem>();
    for (int i = 0; i < floors.size(); ++i)
        floors[i]->FirstOpenEffect(.5 + .25 * double(floors.size() - 1 - i));
}
