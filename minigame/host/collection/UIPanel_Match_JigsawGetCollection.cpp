#include "minigame/host/collection/UIPanel_Match_JigsawGetCollection.h"
#include "base/Localization.h"
#include "engine/run/Loop.h"
#include "engine/run/Tween.h"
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
    const QString id = data<UIPanelData_Match_JigsawGetCollection>()->m_id;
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
        item->setScale(0);
        story->append(tw::scale(item, 1, .3, QEasingCurve::OutBack));
    }
    tw::play(story, this);
    co_await UIPanelBase::OnShowUI();
}

Steps UIPanel_Match_JigsawGetCollection::OnHideUI()
{
    const QPointF from = FlyTargets::MiddleOf(img_Collection);
    co_await UIPanelBase::OnHideUI();
    if (m_isAgain)
        GameManager::Instance().GiveRewardItem_anim({ "energy", MatchGameManager::energyForRepeat }, from);
    loop().after(.5, &UISystem::Instance(), [] { UI_TutorManager::Instance().TeachOnce("GetMatchCollect"); });
}
