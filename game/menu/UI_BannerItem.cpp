#include "game/menu/UI_BannerItem.h"
#include "game/shell/GameManager.h"

REGISTER(UI_BannerItem)

void UI_BannerItem::onCreated() { connect(btn_Buy, &UiButton::lookChanged, this, &UI_BannerItem::ShowOldPrice); }

void UI_BannerItem::ShowOldPrice() // called again when the store has told its price
{
    const double cost = btn_Buy->Pack().Cost, original = btn_Buy->Pack().prePrice.toDouble();
    const QString old = btn_Buy->OldPrice(original);
    t_OriginalPrice->SetText(old);
    t_DiscountOff->SetText(old.isEmpty() ? "" : GameManager::GetDiscountStr(cost / original));
}

void UI_BannerItem::Show(const Banner& banner)
{
    const bool isNotice = !banner.go.isEmpty(), isSold = banner.pack.IsValid();
    icon->setVisible(!banner.chest);
    chest->setVisible(banner.chest);
    if (banner.chest) {
        chest->SetRamp(*banner.chest);
        chest->SetIcon(banner.picture);
    } else
        icon->setSource(banner.picture);
    t_Desc->setVisible(isNotice);
    btn_Goto->setVisible(isNotice);
    btn_Buy->setVisible(isSold);
    prizes->Show(banner.pack.RewardItems, { .hasInfo = true, .hidesOne = true });
    chapter->setVisible(!isNotice && !isSold);
    if (isSold) {
        btn_Buy->Sell(banner.pack);
        ShowOldPrice();
    } else if (isNotice) {
        t_Desc->SetText(banner.words);
        btn_Goto->SetText(banner.go);
    } else {
        t_Chapter->SetText(banner.words);
        progress->SetValue(banner.share);
        progress->SetText(banner.count);
        t_Left->setVisible(!banner.left.isEmpty());
        t_Left->SetText(banner.left);
    }
    onClick = banner.open;
}

// The card takes no taps while it turns: they were meant for what it has shown before.
void UI_BannerItem::TurnTo(const Banner& banner)
{
    if (!isActive())
        return Show(banner);
    tw::kill(face);
    setEnabled(false);
    const auto turn = tw::sequence();
    turn->append(tw::fade(face, 0, .2))
        .call([this, banner] {
            Show(banner);
            progress->JumpTo(progress->value()); // from there, not from what the last card's bar showed
        })
        .append(tw::fade(face, 1, .5))
        .call([this] { setEnabled(true); });
    tw::play(turn, face)->isCalm = true;
}
