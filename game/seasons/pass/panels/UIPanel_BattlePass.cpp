#include "game/seasons/pass/panels/UIPanel_BattlePass.h"
#include "base/LanguageManager.h"
#include "base/Localization.h"
#include "engine/run/Loop.h"
#include "game/seasons/pass/panels/BattlePassRankRewardItem.h"

REGISTER(UIPanel_BattlePass)

using Localization::Translate;

constexpr double stageRow = 212, grandPrizeRow = 470;
constexpr double gliding = .5, untilSeen = .3;
constexpr int above = 2; // stages that stay in view above the one that the level line comes to

static BattlePassSystem& monthPass() { return BattlePassSystem::Instance(); }

static bool hasToTake(int stage)
{
    using enum RewardLadder::Side;
    return std::ranges::any_of(std::array { Free, Paid },
        [=](auto side) { return monthPass().GetRewardStateInPoint(stage, side) == RewardLadder::Ready; });
}

// The row that the column opens at: the first one with something to claim, or the next stage's if there is none.
static int firstToTake()
{
    const int reached = monthPass().curExpLevel();
    for (int stage = BattlePassDefinition::gift; stage <= reached; ++stage)
        if (hasToTake(stage))
            return stage;
    return reached ? reached + 1 : 0;
}

void UIPanel_BattlePass::OnInitUI()
{
    MonthPanel::OnInitUI();
    wrapContent->count = [] { return BattlePassDefinition::MaxStage() + 1; }; // + 1: the gift above the stages
    wrapContent->sizeAt
        = [](int row) { return row < BattlePassDefinition::MaxStage() ? stageRow : stageRow + grandPrizeRow; };
    wrapContent->bind
        = [this](QQuickItem* cell, int row) { static_cast<BattlePassRankRewardItem*>(cell)->Show(row, m_reached); };
    QStringList labels;
    for (const auto& stage : BattlePassDefinition::All())
        labels << QString::number(stage.stage);
    m_middleProgress->Init(labels);
    m_middleProgress->SetUpDataAction([this](int stage) {
        m_reached = stage;
        if (auto* row = qobject_cast<BattlePassRankRewardItem*>(wrapContent->cellOf(stage))) {
            row->Show(stage, m_reached);
            row->Pop();
        }
    });
    go_AnimMask->onPress = [this](QPointF) {
        tw::kill(m_topProgress, true);
        tw::kill(m_middleProgress, true);
    };
    btn_Buy->onClick = [] { monthPass().OpenBPVipBuyPanel(); };
    btn_ShowTutor->onClick = [] { monthPass().OpenBPTutorPanel(false); };
    t_CountDownTime->over = "0";
    LanguageManager::OnLanguageChangeFinishEvent().listen(this, [this] { // the settings can be reached from this panel
        ShowMonth();
        Welcome();
    });
}

Steps UIPanel_BattlePass::OnShowUI()
{
    ShowMonth();
    monthPass().refreshed.listen(this, &UIPanel_BattlePass::RefreshView);
    co_await MonthPanel::OnShowUI();
    Welcome();
}

void UIPanel_BattlePass::ShowMonth()
{
    tw::kill(m_topProgress);
    tw::kill(m_middleProgress);
    loop().stopSteps(eff_Line);
    go_AnimMask->setVisible(false);

    Dress(monthPass().GetBPAssetData());
    t_Title->SetText(monthPass().GetBattlePassTitle());
    t_free->SetText(Translate("BP/Free"));
    t_vip->SetText(Translate("BP/Golden"));
    btn_Buy->SetText(Translate("Obj/Chain/BatterpassText3"));
    t_bought->SetText(Translate("Obj/Chain/PaidButton"));
    m_end = monthPass().TryGetCurrentMonthFinishDate();
    t_CountDownTime->RefreshEndTime(m_end);
    price->Show(monthPass().Pack());

    const int seen = monthPass().AnimShowExp();
    m_reached = BattlePassSystem::GetLvIndexByExp(seen);
    m_topProgress->SetData(seen);
    m_middleProgress->SetData(m_reached);
    const bool isNew = !monthPass().hasShownPanel;
    wrapContent->reload(isNew ? 1 : 0);
    if (!isNew)
        wrapContent->jump(m_reached < monthPass().curExpLevel() ? std::max(0, m_reached - above) : firstToTake());
    m_isPay = monthPass().IsPay();
    RefreshStages();
}

void UIPanel_BattlePass::RefreshStages()
{
    wrapContent->refresh();
    btn_GrandPrize->Refresh(m_reached >= BattlePassDefinition::MaxStage());
    btn_Buy->setVisible(!m_isPay && monthPass().Pack().IsValid());
    go_bought->setVisible(m_isPay);
}

void UIPanel_BattlePass::Welcome()
{
    if (monthPass().hasShownPanel)
        return TryShowAnim();
    monthPass().hasShownPanel = true;
    constexpr double wait = .5, seconds = 1.6;
    column->SwallowTaps(wait + seconds);
    loop().after(wait, this, [this] { Glide(0, seconds, QEasingCurve::InOutQuad); });
    loop().after(wait + seconds, this, [this] { TryShowAnim(); });
}

void UIPanel_BattlePass::Glide(int row, double seconds, QEasingCurve ease)
{
    column->SwallowTaps(seconds + untilSeen);
    wrapContent->jump(row, seconds, ease);
}

void UIPanel_BattlePass::RefreshView()
{
    if (m_end != monthPass().TryGetCurrentMonthFinishDate()) {
        ShowMonth();
        return Welcome();
    }
    const bool isNewlyPaid = monthPass().IsPay() && !std::exchange(m_isPay, monthPass().IsPay());
    RefreshStages();
    if (isNewlyPaid && !go_AnimMask->isVisible())
        Glide(firstToTake(), gliding, QEasingCurve::InOutCubic);
    TryShowAnim();
    loop().after(.4, this, [this] { GoOn(); }); // the claimed gift has left its place by then
}

void UIPanel_BattlePass::GoOn()
{
    if (!go_AnimMask->isVisible() && wrapContent->seek(hasToTake, gliding))
        column->SwallowTaps(gliding + untilSeen);
}

// ---- Points gained since the player last saw the panel

void UIPanel_BattlePass::TryShowAnim()
{
    const int seen = monthPass().AnimShowExp(), now = monthPass().TotalExp();
    if (seen >= now || go_AnimMask->isVisible())
        return;
    go_AnimMask->setVisible(true);
    m_topProgress->ShowAnim(seen, now, [=, this] { RunLine(now); });
}

void UIPanel_BattlePass::RunLine(int exp)
{
    const int reached = BattlePassSystem::GetLvIndexByExp(exp);
    if (reached == m_reached)
        return EndAnim(exp);
    const auto follow = [this, row = std::max(0, reached - above)](
                            double seconds) { wrapContent->jump(row, seconds, QEasingCurve::Linear); };
    m_middleProgress->ShowAinm(
        m_reached, reached,
        [=, this] {
            follow(m_middleProgress->time);
            loop().startSteps(eff_Line, [=, this] { return SparkLine(reached); });
        },
        [=, this] {
            follow(0); // a touch may have cut the line's run short
            EndAnim(exp);
        });
}

Steps UIPanel_BattlePass::SparkLine(int reached)
{
    const double end = m_middleProgress->GetProgressValue(reached);
    for (; go_AnimMask->isVisible() && m_middleProgress->value() < end; co_await WaitSeconds { .06 })
        eff_Line->play(1);
}

void UIPanel_BattlePass::EndAnim(int exp)
{
    monthPass().SetAnimShowExp(exp);
    m_reached = BattlePassSystem::GetLvIndexByExp(exp);
    go_AnimMask->setVisible(false);
    column->SwallowTaps(.5); // a tap that was meant to skip the show must not claim or buy
    RefreshStages();
    TryShowAnim(); // points that came meanwhile
}
