#include "game/promotion/messages/UIPanel_InAppMessage.h"
#include "base/AssetSystem.h"
#include "base/Localization.h"
#include "game/ads/AdOffer.h"
#include "game/items/RewardText.h"
#include "game/promotion/messages/InAppMessageSystem.h"
#include "game/shell/prizes/Item_GiftBag.h"
#include "game/shell/rewards/FlyTargets.h"
#include "game/shell/wallet/Currencies.h"
#include "sdk/core/content/RemoteTextureSystem.h"
#include "ui/widgets/motion/UiMotion.h"
#include <QLocale>

REGISTER(UIPanel_InAppMessage)

using enum InAppMessagePackType;
using Localization::Translate;
using Quelto::RemotePicture;

static InAppMessageSystem& messages() { return InAppMessageSystem::Instance(); }

bool UIPanel_InAppMessage::IsOnOffer() const
{
    const auto* message = messages().CurrentPackData();
    return message && message->id == packData.id;
}

// ---- The newspaper

void UIPanel_InAppMessage::OnInitUI()
{
    OfferPanel::OnInitUI();
    paperName->SetText(Translate("News/Paper"));
    readers->SetText(Translate("News/Readers"));
    cry->SetText(Translate("News/Extra"));
    text_discount->SetText(Translate("Obj/Shop/Packper/Title"));
    btn_Read->SetText(Translate("News/Read"));
    btn_Read->onClick = [this] { Close(); };
}

Steps UIPanel_InAppMessage::OnShowUI()
{
    if (const auto* message = messages().CurrentPackData())
        messages().SetPackShow(message->id); // the message's time begins
    const auto* message = messages().CurrentPackData();
    if (!message) { // the message has ended meanwhile
        Close();
        co_return;
    }
    packData = *message;
    text_title->SetText(packData.titleStr);
    text_des->SetText(packData.bodyStr);
    countDownGO->setVisible(packData.ShowEndDate.isValid());
    text_countDown->RefreshEndTime(packData.ShowEndDate);
    ShowPicture();
    ShowCoupon(packData.packType == UI ? Rewards() : RewardText::FromPacks(packData.RewardsContainer));
    co_await OfferPanel::OnShowUI();
}

Steps UIPanel_InAppMessage::OnHideUI()
{
    co_await OfferPanel::OnHideUI();
    messages().SetPackHide(packData.id);
}

// The picture fills the photo's frame: what is too much is cut off.
void UIPanel_InAppMessage::ShowPicture()
{
    photo->setVisible(!packData.imageStr.isEmpty());
    if (packData.imageStr.isEmpty())
        return;
    motion::turn(loadingIcon);
    const auto show = [this](const QString& address, const QSizeF& size) {
        tw::kill(loadingIcon);
        loadingIcon->setVisible(false);
        const QSizeF room = photo->size();
        picture->setSize(size.scaled(room, Qt::KeepAspectRatioByExpanding));
        picture->setPosition({ (room.width() - picture->width()) / 2, (room.height() - picture->height()) / 2 });
        picture->setSource(address);
    };
    Quelto::RemoteTextureSystem::LoadTextureAsync(
        packData.imageStr, this, [=](const RemotePicture& image) { show(image.address, image.size); },
        [=] { show("chapter01_Skin", QSizeF(1080, 2160)); }); // no picture came: one of the town takes its place
}

// ---- The coupon

void UIPanel_InAppMessage::ShowCoupon(const Rewards& rewards)
{
    coupon->setVisible(!rewards.isEmpty());
    const auto inFirst = rewards.size() > 4 ? (rewards.size() + 1) / 2 : rewards.size();
    for (int i = 0; i < rewards.size(); ++i) {
        auto* row = (i < inFirst ? rewardGrid : moreRewards).get();
        auto* prize = qobject_cast<Item_GiftBag*>(AssetSystem::Instance().Instantiate("Item_GiftBag", row));
        prize->SetData(rewards[i]);
        if (rewards[i].num > 1) // more important than an item's level
            prize->text_lv->SetText("x" + rewards[i].ShowRewardCountTxt());
    }

    const QString free = Translate("Obj/Eliminate/Engery/Text3");
    switch (packData.packType) {
    case Gems:
        return SellFor(CurrencyID::Gems);
    case Coins:
        return SellFor(CurrencyID::Coins);
    case Pay:
        return btn_Buy->Sell(packData.ForSale());
    case AD:
        return OfferAd(btn_Buy, ADTag::InAppMessage,
            [message = packData](QPointF from) { messages().SetPackCollect(message, from); },
            { .can = [message = packData] { return messages().CanCollect(message); }, .text = free });
    default:
        btn_Buy->SetText(free);
        btn_Buy->onClick = [this] { messages().SetPackCollect(packData, FlyTargets::MiddleOf(btn_Buy)); };
    }
}

void UIPanel_InAppMessage::SellFor(CurrencyID currency)
{
    const bool isForGems = currency == CurrencyID::Gems;
    btn_Buy->SetRamp(isForGems ? palette().berry : palette().teal);
    btn_Buy->SetIcon(isForGems ? "1f48e" : "1fa99");
    btn_Buy->SetText(QLocale("en").toString(packData.costNum));
    btn_Buy->onClick = [=, this] {
        if (IsOnOffer() && Currencies::Instance().Spend(currency, packData.costNum, "iam"))
            messages().SetPackCollect(packData, FlyTargets::MiddleOf(btn_Buy));
    };
}

// A coupon that was taken is torn off.
Steps UIPanel_InAppMessage::HideTween()
{
    if (coupon->isVisible() && !IsOnOffer()) {
        const auto tear = tw::sequence();
        tear->append(tw::y(coupon, coupon->y() + 150, .3, QEasingCurve::InQuad))
            .join(tw::turn(coupon, 9, .3, QEasingCurve::InQuad))
            .join(tw::fade(coupon, 0, .3, QEasingCurve::InQuad));
        motion::play(tear, coupon);
        co_await WaitSeconds { .3, true };
    }
    co_await OfferPanel::HideTween();
}
