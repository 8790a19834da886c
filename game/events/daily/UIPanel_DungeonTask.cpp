#include "game/events/daily/UIPanel_DungeonTask.h"
#include "base/AssetSystem.h"
#include "base/Localization.h"
#include "engine/run/Loop.h"
#include "engine/scene/Stage.h"
#include "game/board/model/BoardOrders.h"
#include "game/events/daily/DailyActiveSystem.h"
#include "game/events/daily/DailyItem.h"
#include "game/events/daily/DailyPlace.h"
#include "game/mainline/screen/UI_TaskItemEvent.h"
#include "ui/panels/UISystem.h"
#include "ui/widgets/motion/UiMotion.h"

REGISTER(UIPanel_DungeonTask)

using Localization::Translate;

static constexpr double giftsFly = .45, leafSails = .4;

void UIPanel_DungeonTask::OnInitUI()
{
    UIPanelBase::OnInitUI();
    m_levelType = data<UIPanelData_DungeonTask>()->levelType;
    t_Rewards->SetText(Translate("Obj/Main/Tasks/Text1"));
    btn_Close->onClick = [this] { Close(); };
    btn_Complete->onClick = [this] { CompleteBtnClick(); };
    btn_Complete->whyNot = Translate("Obj/Chain/Orders_NotYet");
}

// Pegs the gifts to the line, which sags.
static void hang(const Rewards& gifts, MergeLevelType board, QQuickItem* line)
{
    const auto& c = palette();
    for (int i = 0; i < gifts.size(); ++i) {
        auto* gift = qobject_cast<DailyItem*>(AssetSystem::Instance().Instantiate("DungeonTaskRewardItem", line));
        gift->SetData(gifts[i], board);
        const double place = (i + .5) / double(gifts.size()), width = line->width() / double(gifts.size());
        gift->setPosition({ place * line->width() - gift->width() / 2, 100 * place * (1 - place) });
        gift->setScale(0);
        gift->setRotation(QList { 3, -2, 2, -3 }[i % 4]);
        gift->setProperty("ramp", QVariant::fromValue(QList { c.blue, c.honey, c.berry, c.green, c.coral }[i % 5]));
        gift->setProperty("number", i);
        motion::play(tw::scale(gift, std::min(1., (width - 14) / gift->width()), .3, QEasingCurve::OutBack), gift)
            ->delay
            = .35 + .06 * i;
    }
}

Steps UIPanel_DungeonTask::OnShowUI()
{
    const auto* event = BoardOrders::Of(m_levelType);
    if (!event || !event->IsOpen(m_levelType)) { // the event has ended
        Close();
        co_return;
    }
    t_Title->SetText(Translate(event->Title(m_levelType)));
    emit shown();
    host->setSource(UI_TaskItemEvent::HostOf(m_levelType));
    const auto& daily = DailyActiveSystem::Instance();
    if (tomorrow)
        tomorrow->setSource(DailyPlace::PictureOf(daily.NextType(daily.End())));
    if (t_Desc)
        t_Desc->SetText(Translate(event->Story(m_levelType)));
    m_needs.InitEvent(m_levelType, needItemRoot);
    hang(event->Prizes(m_levelType), m_levelType, rewardsRoot);
    RefreshUI();
    leaf->setRotation(4);
    co_await UIPanelBase::OnShowUI();
    motion::play(tw::turn(leaf, 0, 1, QEasingCurve::OutElastic), leaf);
}

void UIPanel_DungeonTask::RefreshUI()
{
    m_needs.Refresh();
    const bool isMet = m_needs.IsComplete();
    if (isMet)
        BoardOrders::Of(m_levelType)->TargetReached(m_levelType);
    btn_Complete->SetDisabled(!isMet);
    btn_Complete->SetPulse(isMet);
    btn_Complete->SetText(Translate(isMet ? "Obj/Main/Tasks/ButtonText4" : "Obj/Main/Tasks/ButtonText3"));
}

void UIPanel_DungeonTask::CompleteBtnClick()
{
    if (!BoardOrders::Of(m_levelType)->HandIn(m_levelType, giftsFly + leafSails))
        return Close(); // the event has ended meanwhile
    SetBgCloseBtnEnable(false);
    for (auto* button : { btn_Close.get(), btn_Complete.get() })
        button->setEnabled(false);
    loop().startSteps(this, [this] { return TearOff(); })->outlivesHiding = true;
}

Steps UIPanel_DungeonTask::TearOff()
{
    btn_Complete->SetPulse(false);
    const QPointF middle = rewardsRoot->mapFromItem(stage().canvas, stage().center());
    for (auto* gift : rewardsRoot->childItems()) { // the gifts fly to where the popup shows them
        gift->setZ(1);
        const auto way = tw::sequence();
        way->append(tw::move(gift, middle - gift->boundingRect().center(), .3, QEasingCurve::InOutQuad))
            .join(tw::fade(gift, 0, .3, QEasingCurve::InQuart));
        motion::play(way, gift)->delay = .03 * gift->property("number").toInt();
    }
    co_await WaitSeconds { giftsFly, true };
    const auto away = tw::sequence();
    away->append(tw::move(leaf, leaf->position() + QPointF(420, 1900), leafSails, QEasingCurve::InQuad))
        .join(tw::turn(leaf, 20, leafSails, QEasingCurve::InQuad));
    motion::play(away, leaf);
    co_await WaitSeconds { leafSails, true };
    // The popup with the prizes opens first.
    co_await WaitUntil { [] { return !UISystem::Instance().HasInShowingUI(); } };
    Close();
}
