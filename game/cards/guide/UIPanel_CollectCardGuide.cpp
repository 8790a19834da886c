#include "game/cards/guide/UIPanel_CollectCardGuide.h"
#include "base/LanguageManager.h"
#include "engine/scene/Scene.h"
#include "game/cards/module/CollectCardSystem.h"

REGISTER(UIPanel_CollectCardGuide)

static QString textOf(int page, const QString& part)
{
    return Localization::Translate(QString("Obj/CollectCards/Tips%1/%2").arg(page).arg(part));
}

void UIPanel_CollectCardGuide::OnInitUI()
{
    UIPanelBase::OnInitUI();
    const auto write = [this] {
        for (int page = 1; page <= pageView->totalItemNum(); ++page)
            SetTexts(page);
    };
    write();
    LanguageManager::OnLanguageChangeFinishEvent().listen(this, write); // the player can open the settings from here
    clock->RefreshEndTime(CollectCardSystem::Instance().EndTime());
    btn_Right->onClick = [this] { pageView->MoveLeft(); };
    btn_Left->onClick = [this] { pageView->MoveRight(); };
    pageView->OnChangePage.listen(this, &UIPanel_CollectCardGuide::ShowPage);
}

Steps UIPanel_CollectCardGuide::OnShowUI()
{
    ShowPage(1);
    co_await UIPanelBase::OnShowUI();
}

QList<GuideStep*> UIPanel_CollectCardGuide::StepsOf(int page) const
{
    return childrenOf<GuideStep>(pages->childItems()[page - 1]);
}

void UIPanel_CollectCardGuide::SetTexts(int page)
{
    QList<int> order { 1, 2, 3 };
    if (page == 3)
        order = { 3, 1, 2, 4, 5, 6 }; // the third page's keys aren't numbered in reading order
    else if (page == 5)
        order << 4 << 5 << 6;
    const auto steps = StepsOf(page);
    const int each = int(order.size() / steps.size());
    for (int i = 0; i < steps.size(); ++i) {
        QString words;
        for (const int content : order.mid(i * each, each)) {
            const bool isFirst = words.isEmpty() || words.endsWith(u'。'); // this full stop brings its own gap
            words += (isFirst ? "" : " ") + textOf(page, "Content" + QString::number(content));
        }
        steps[i]->words->SetText(words);
    }
}

void UIPanel_CollectCardGuide::ShowPage(int page)
{
    t_title->SetText(textOf(page, "Title"));
    btn_Left->setVisible(page > 1);
    btn_Right->setVisible(page < pageView->totalItemNum());
    GuideAnim(page);
}

void UIPanel_CollectCardGuide::GuideAnim(int page)
{
    double delay = .1;
    for (auto* step : StepsOf(page)) {
        step->PopIn(delay);
        delay += .3;
    }
}
