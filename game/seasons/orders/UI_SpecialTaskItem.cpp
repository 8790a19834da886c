#include "game/seasons/orders/UI_SpecialTaskItem.h"
#include "base/AssetSystem.h"
#include "base/LanguageManager.h"
#include "engine/run/Loop.h"
#include "engine/run/Random.h"
#include "engine/wiring/Upstairs.h"
#include "game/board/model/MergeActionSystem.h"
#include "game/items/CardSeason.h"
#include "game/mainline/orders/TaskGoalsManager.h"
#include "game/mainline/panels/orders/UIPanelData_RefreshOrder.h"
#include "game/seasons/orders/SpecialOrdersManager.h"
#include "ui/panels/UISystem.h"
#include "ui/tutorial/UI_TutorManager.h"

REGISTER(UI_SpecialTaskItem)

static SpecialOrdersManager& specialOrders() { return SpecialOrdersManager::Instance(); }

// ---- In the strip of orders

void CollectorStrip::Enter() { specialOrders().TryShowSpecialOrder(); }

bool CollectorStrip::IsOpen() const { return specialOrders().Order(m_type); }

QList<StripCard*> CollectorStrip::Cards(QQuickItem* strip)
{
    if (!m_card)
        specialOrders().StandApart();
    const auto* order = specialOrders().Order(m_type);
    if (!order) // the order's time was up just now
        return {};
    if (!m_card || m_card->order().id != specialOrders().IdOf(*order)) {
        m_card = qobject_cast<UI_SpecialTaskItem*>(AssetSystem::Instance().Instantiate("UI_SpecialTaskItem", strip));
        m_card->Init(*order);
        m_card->left.listen(nullptr, [this] {
            m_card = nullptr;
            MergeActionSystem::Instance().AddOrRemoveItem(); // the next collector steps up
        });
    }
    return { m_card };
}

// ---- The card

void UI_SpecialTaskItem::onCreated()
{
    OrderCard::onCreated();
    t_timer->over = "0";
    btn_Refresh->onClick = [this] {
        const auto isThere = [id = order().id] {
            const auto* order = specialOrders().Order(SpecialOrderData::Normal);
            return order && specialOrders().IdOf(*order) == id;
        };
        UISystem::Instance().ShowUI(UIPanelData_RefreshOrder(isThere, [id = order().id] {
            specialOrders().TryRefreshOrderTask(id);
            MergeActionSystem::Instance().AddOrRemoveItem();
        }));
    };
    LanguageManager::OnLanguageChangeFinishEvent().listen(this, &UI_SpecialTaskItem::WriteTexts);
}

void UI_SpecialTaskItem::WriteTexts()
{
    t_Album->SetText(Localization::Translate(m_isWeek ? "Obj/Collector/Weekend" : "Obj/Collector/Album"));
    btn_Complete->SetText(Localization::Translate("Obj/Chain/Orders_Button3"));
}

void UI_SpecialTaskItem::Init(const SpecialOrderData& order)
{
    OrderCard::Init(specialOrders(),
        { .id = specialOrders().IdOf(order), .pictureName = order.Collector(), .needItemList = order.NeedItems },
        MergeLevelType::mainLine, .15);
    const bool knowsPacks = UI_TutorManager::IsKnown("OpenCollectCardPack")
        || TaskGoalsManager::Instance().curLevelIndex() > upstairs<CardSeason>().StartLevel();
    lesson = knowsPacks ? "SpecialOrderStart" : "";
    m_isWeek = order.Type == SpecialOrderData::Week;
    emit orderChanged();
    if (m_isWeek)
        t_timer->RefreshEndTime(specialOrders().WeekOrderEnd());
    const auto& pay = order.RewardItems.first();
    trans_CollectCardRoot->Show(pay.ShowRewardPrefabName());
    t_CollectCount->SetText("+" + pay.ShowRewardCountTxt());
    WriteTexts();
    RefreshItem();
}

void UI_SpecialTaskItem::ShowComplete(bool complete)
{
    OrderCard::ShowComplete(complete);
    group_Album->setVisible(!complete);
}

void UI_SpecialTaskItem::Thank() // the words come where the collector's pack has been
{
    const QString thanks = Localization::Translate(QString("Obj/Collector/Thanks%1").arg(1 + chance().below(4)));
    loop().after(.25, this, [=, this] { speech->Say(thanks, 1.4); });
}
