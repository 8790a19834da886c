#include "minigame/host/collection/UIPanel_Match_JigsawGetCollection.h"
#include "base/Localization.h"
#include "engine/run/Loop.h"
#include "engine/run/Tween.h"
#include "engine/scene/Stage.h"
#include "game/shell/GameManager.h"
#include "game/shell/rewards/FlyTargets.h"
#include "minigame/host/MatchGameManager.h"
#include "minigame/host/collection/UIPanelData_Match_JigsawGetCollection.h"
#include "minigame/package/state/JigsawActiveManager.h"
#include "ui/panels/UISystem.h"
#include "ui/tutorial/UI_TutorManager.h"
#include <QLocale>

REGISTER(UIPanel_Match_JigsawGetCollection)

using Localization::Translate;

void UIPanel_Match_JigsawGetCollection::OnInitUI()
{
    UIPanelBase::OnInitUI();
    btn_Close->onClick = [this] { Close(); };
}

Steps UIPanel_Match_JigsawGetCollection::OnShowUI()
{
    const auto* request = data<UIPanelData_Match_JigsawGetCollection>();
    const QString id = request->m_id;
    const QRectF place = request->place;
    if (const auto* picture = Match::GlobalGameConfig::GetConfig().GetJigsawItemConfigBy(id)) {
        img_Collection->SetPicture(picture->mIcon_);
        t_Name->SetText(Translate(picture->mNameStr_));
    }
    const auto found = Match::JigsawActiveManager::Instance().CollectionGetTimeDict().value(id);
    m_isAgain = found.Count > 1;
    t_Title->SetText(Translate("Match/Exhibition/Finished"));
    t_GetDate->SetText(QLocale(Localization::CurrentCode())
                           .toString(QDate::fromString(found.DateTime, "yyyy/M/d"), QLocale::ShortFormat));
    t_iscollected->SetText(Translate("Match/Exhibition/Again"));
    auto* date = t_GetDate->parentItem();
    auto* again = t_iscollected->parentItem();
    date->setVisible(!m_isAgain);
    again->setVisible(m_isAgain);
    t_energy->SetText(QString("+%1").arg(MatchGameManager::energyForRepeat));
    btn_Close->SetText(Translate(m_isAgain ? "Obj/Note/Continue" : "Match/Exhibition/HangUp"));

    const auto story = tw::sequence();
    for (auto* item :
        std::initializer_list<QQuickItem*> { t_Title, img_Collection, t_Name, m_isAgain ? again : date, btn_Close }) {
        if (item == img_Collection && !place.isEmpty())
            continue;
        item->setScale(0);
        story->append(tw::scale(item, 1, .3, QEasingCurve::OutBack));
    }
    co_await UIPanelBase::OnShowUI();
    tw::play(story, this);
    if (!place.isEmpty())
        ComeFrom(place);
}

void UIPanel_Match_JigsawGetCollection::ComeFrom(const QRectF& place)
{
    const QPointF home = img_Collection->position();
    const QRectF there = img_Collection->parentItem()->mapRectFromItem(stage().canvas, place);
    img_Collection->setPosition(there.center() - img_Collection->boundingRect().center());
    img_Collection->setScale(there.width() / img_Collection->width());
    const auto way = tw::sequence();
    way->append(tw::move(img_Collection, home, .5, QEasingCurve::InOutSine));
    way->join(tw::scale(img_Collection, 1, .5, QEasingCurve::InOutSine));
    tw::play(way, img_Collection);
}

Steps UIPanel_Match_JigsawGetCollection::OnHideUI()
{
    const QPointF from = FlyTargets::MiddleOf(img_Collection);
    co_await UIPanelBase::OnHideUI();
    if (m_isAgain)
        GameManager::Instance().GiveRewardItem_anim({ "energy", MatchGameManager::energyForRepeat }, from);
    loop().after(.5, &UISystem::Instance(), [] { UI_TutorManager::Instance().TeachOnce("GetMatchCollect"); });
}
