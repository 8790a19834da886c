/*
 * Shows one offer of the star shop and sells it. SetData fills the card, lays a tip over each
 * place for a reward and puts the price on the button. Refresh compares the price with the
 * player's stars only when it is called, so it is needed again whenever these change.
 */
#include "game/cards/prizes/CardShopItem.h"
#include "base/Localization.h"
#include "game/cards/module/CollectCardSystem.h"
#include "game/cards/module/CollectCardSystem_Vorl.h"
#include "game/shell/rewards/FlyTargets.h"
#include "ui/widgets/motion/UiMotion.h"

REGISTER(CardShopItem)

void CardShopItem::onCreated()
{
    btn_buy->onClick = [this] { BTNBuyClickEvent(); };
    btn_buy->whyNot = Localization::Translate("CollectCard/Shop/NoEnoughStars");
}

void CardShopItem::SetData(const CollectCardShopConfig& config)
{
    m_id = config.id;
    m_cost = config.cost;
    setObjectName("offer" + m_id);
    trans_Item->Show(config.rewardList);
    // The offer must have at least one reward; the first gets the tip that belongs to the scene,
    // the others get their own below.
    info->RefreshPrefabName(config.rewardList[0].name, { .isTipUI = true });
    const auto places = trans_Item->PlacesOfMore();
    for (int i = 0; i < places.size(); ++i) {
        // Each call of SetData adds new tips, so it is meant for one call per item.
        auto* more = new ShowItemInfo(this);
        // QML calls this only for items that it creates itself; for one made in code it has to be
        // done by hand.
        more->componentComplete();
        more->setPosition(places[i].topLeft());
        more->setSize(places[i].size());
        more->RefreshPrefabName(config.rewardList[i + 1].name, { .isTipUI = true });
        more->setVisible(true); // gems have nothing to tell: a tap on them would tell about the first reward
    }
    btn_buy->SetText(QString::number(m_cost));
    Refresh();
}

void CardShopItem::Refresh() { btn_buy->SetDisabled(!CollectCardSystem::Instance().HasEnoughPoint(m_cost)); }

void CardShopItem::BTNBuyClickEvent()
{
    // When nothing was bought, the offer stays still.
    if (!CollectCardSystem_Vorl::Instance().TryBuyCardShopItem(m_id, FlyTargets::MiddleOf(info)))
        return;
    trans_Item->setScale(1.08); // a little hop: the offer was bought
    motion::play(tw::scale(trans_Item, 1, .35, QEasingCurve::OutBack), trans_Item);
}
