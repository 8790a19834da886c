#include "minigame/host/jigsaw/UIPanel_Match_JigsawStart.h"
#include "base/Localization.h"
#include "minigame/host/MatchGameManager.h"
#include "minigame/host/jigsaw/PieceSheet.h"
#include "minigame/host/jigsaw/UIpanelData_Match_JigsawStart.h"
#include "minigame/package/state/JigsawActiveManager.h"
#include "ui/tutorial/UI_TutorManager.h"
#include "ui/widgets/motion/UiMotion.h"

REGISTER(UIPanel_Match_JigsawStart)

void UIPanel_Match_JigsawStart::OnInitUI()
{
    UIPanelBase::OnInitUI();
    const auto* request = data<UIpanelData_Match_JigsawStart>();
    curGroup = request->group;
    curIndex = request->index;
    m_place = request->place;
    m_isGift = UI_TutorManager::Instance().IsTutoring(); // asked now, as the lesson ends with the tap on "Play"
    btn_start->SetText(Localization::Translate("Obj/Home/Play"));
    btn_start->onClick = [this] { StartGame(); };
    MatchGameManager::Instance().changed.listen(this, &UIPanel_Match_JigsawStart::Refresh);
}

Steps UIPanel_Match_JigsawStart::OnShowUI()
{
    auto& manager = MatchGameManager::Instance();
    const QString id = Match::JigsawActiveManager::Instance().NowActiveJigsaw().value(curGroup).BGid;
    const auto* picture = Match::GlobalGameConfig::GetConfig().GetJigsawItemConfigBy(id);
    if (!picture) { // the turn of this piece is over
        Close();
        co_return;
    }
    t_Title->SetText(Localization::Translate(picture->mNameStr_));
    t_number->SetText(QString::number(curIndex + 1));
    trans_list->Show(manager.SetCurLvReward(), { .hasInfo = true, .hasPlate = true });
    sketch->Fill([this, address = picture->mIcon_ + "_Sketch"] {
        auto* drawn = new PieceSketch;
        drawn->SetPicture(address);
        drawn->SetNumber(curIndex);
        return drawn;
    });
    t_gifts->SetText(QString::number(manager.Pass().All(RewardLadder::Paid).size()));
    t_lives->SetText(QString("+%1").arg(MatchGameManager::passLives));
    t_pass->SetText(Localization::Translate("Match/Pass/Title"));
    btn_pass->Sell(manager.GetBuyPayBack());
    Refresh();

    co_await UIPanelBase::OnShowUI();
    const auto drawing = sketch->Play(.6, pencil);
    drawing->delay = .25;
    drawing->completed = [this] { motion::play(tw::move(pencil, { 700, 800 }, .25), pencil); };
}

double UIPanel_Match_JigsawStart::ShowTween()
{
    Lift(0, 1, .32, QEasingCurve::OutCubic);
    return UIPanelBase::ShowTween();
}

Steps UIPanel_Match_JigsawStart::HideTween()
{
    Lift(1, 0, .26, QEasingCurve::InQuad);
    co_await WaitSeconds { .1, true };
    co_await UIPanelBase::HideTween();
}

// Moves the piece from one share of its way to another. 0: its place on the easel; 1: the middle of the panel.
void UIPanel_Match_JigsawStart::Lift(double from, double to, double seconds, QEasingCurve ease)
{
    if (m_place.isEmpty())
        return;
    const QPointF middle = lifted->parentItem()->mapFromItem(stage().canvas, m_place.center());
    const QPointF away = middle - lifted->boundingRect().center();
    const double small = m_place.width() / lifted->width();
    const auto show = [=, this](double share) {
        const double up = from + (to - from) * share;
        lifted->setPosition(away * (1 - up));
        lifted->setScale(small + (1 - small) * up);
    };
    motion::play(tw::value(seconds, show, ease), lifted)->begin();
}

void UIPanel_Match_JigsawStart::Refresh()
{
    auto& manager = MatchGameManager::Instance();
    const bool isFree = m_isGift || manager.ChickLvUnlock(curGroup, curIndex);
    coin->setVisible(!isFree);
    t_play->SetText(isFree ? Localization::Translate("Obj/Eliminate/Engery/Text3")
                           : QString::number(MatchGameManager::PriceOfPiece()));
    pass->setVisible(!manager.isbuypass());
}

void UIPanel_Match_JigsawStart::StartGame()
{
    const bool isOnTheWay = MatchGameManager::Instance().StartGame(curGroup, curIndex, m_isGift);
    if (isOnTheWay || !Match::JigsawActiveManager::Instance().CanStartGame(curGroup, curIndex))
        Close();
}
