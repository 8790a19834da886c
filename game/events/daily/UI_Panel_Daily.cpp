#include "game/events/daily/UI_Panel_Daily.h"
#include "base/AssetSystem.h"
#include "base/Localization.h"
#include "game/events/daily/DailyActiveSystem.h"
#include "game/events/daily/DailyDefinition.h"
#include "game/events/daily/DailyItem.h"
#include "game/mainline/screen/BoardEntry.h"
#include "game/shell/rewards/FlyTargets.h"
#include "ui/panels/UIPanel_LockAndComingSoon.h"
#include "ui/panels/UISystem.h"
#include "ui/widgets/motion/UiMotion.h"

REGISTER(UI_Panel_Daily)

using Localization::Translate;

static DailyActiveSystem& daily() { return DailyActiveSystem::Instance(); }

void UI_Panel_Daily::OnInitUI()
{
    UIPanelBase::OnInitUI();
    text_awardDes->SetText(Translate("Obj/DailyEvent/DailyEventParticipationRewards"));
    btn_enter->SetText(Translate("Obj/Dungeon/ButtonText2"));
    btn_award->SetText(Translate("Obj/Chain/Level_Button"));
    btn_enter->onClick = [this] {
        Close();
        EnterBoard();
    };
    btn_award->onClick = [this] { Close(); };
}

static EventNews newsOf(MergeLevelType board, const QString& speech, const Rewards& gifts)
{
    return { .board = board,
        .host = DailyDefinition::HostOf(board),
        .title = DailyDefinition::TitleOf(board),
        .speech = Translate(speech),
        .giftsTitle = Translate("Obj/DailyEvent/DailyEventRewards"),
        .ramp = DailyPlace::RampOf(board),
        .gifts = gifts };
}

static EventNews today()
{
    const MergeLevelType board = daily().GetNoComplete() ? daily().Daily_Type() : MergeLevelType::none;
    return newsOf(board, "Obj/Host/" + GetName(board), daily().ItemRewardList());
}

static EventNews lastDay()
{
    const bool isMissed = daily().LastDay() == DailyActiveSystem::DayEnd::Missed;
    auto news = newsOf(
        isMissed ? daily().LastDailyType() : MergeLevelType::none, "Obj/DailyEvent/Missed", daily().LastRewardList());
    news.consolation = DailyActiveSystem::GuaranteedRewards();
    news.pay = [](QPointF from) { daily().PayConsolation(from); };
    return news;
}

Steps UI_Panel_Daily::OnShowUI()
{
    const auto& request = *data<UIPanelData_Daily>();
    m_isEnd = request.dailyOpen != DailyOpenType::NORMAL;
    m_news = !m_isEnd ? today() : request.dailyOpen == DailyOpenType::DAILYEND ? lastDay() : request.news;
    if (m_news.board == MergeLevelType::none) {
        Close();
        co_return;
    }
    Fill();
    co_await UIPanelBase::OnShowUI();
    int i = 0;
    for (auto* gift : rewardGrid->childItems())
        motion::play(tw::scale(gift, 1, .3, QEasingCurve::OutBack), gift)->delay = .2 + .06 * i++;
}

void UI_Panel_Daily::Fill()
{
    emit filled(); // first the template makes room for this kind of news, as the gifts below are sized to fit
    place->SetBoard(int(m_news.board));
    place->SetIsEvening(m_isEnd);
    place->setVisible(m_news.place.isEmpty());
    AssetSystem::Instance().DestoryGameObject(m_otherPlace);
    m_otherPlace = AssetSystem::Instance().Instantiate(m_news.place, otherPlace);
    if (m_otherPlace)
        m_otherPlace->setProperty("board", int(m_news.board));
    host->setSource(m_news.host);
    text_title->SetText(m_news.title);
    speech->SetText(m_news.speech);
    text_des->SetText(m_news.giftsTitle);
    DailyItem::Fill(rewardGrid, m_news.gifts, m_news.board);
    for (auto* gift : rewardGrid->childItems())
        gift->setScale(0);
    control->SetData(m_news.consolation.value(0));
    text_countDown->over = Translate("Obj/DailyEvent/Late");
    text_countDown->RefreshEndTime(daily().End());
}

bool UI_Panel_Daily::EnterBoard()
{
    const bool isOpen = BoardEntry::ShowMergePanelByLevelType(daily().Daily_Type());
    if (!isOpen)
        UISystem::Instance().ShowUI(UIPanelData_LockAndComingSoon(Translate("Obj/Home/NotYet")));
    return isOpen;
}

Steps UI_Panel_Daily::OnHideUI()
{
    if (m_news.pay)
        m_news.pay(FlyTargets::MiddleOf(control));
    co_await UIPanelBase::OnHideUI();
}
