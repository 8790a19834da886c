#include "game/mainline/screen/TaskDelivery.h"
#include "base/AssetSystem.h"
#include "base/AudioManager.h"
#include "engine/drawing/Burst.h"
#include "engine/run/Loop.h"
#include "engine/run/Tween.h"
#include "game/board/controller/MergeController.h"
#include "game/board/view/MergeItem.h"
#include "game/mainline/screen/TaskNeeds.h"
#include "game/shell/GameManager.h"
#include "game/shell/rewards/FlyTargets.h"
#include "ui/panels/UISystem.h"

static void fly(const QString& prefabName, QPointF from, const QQuickItem* to)
{
    auto* picture
        = AssetSystem::Instance().SpawnUI(prefabName, UISystem::Instance().GetUIParent(UIShowLayer::TopResouce));
    if (!picture)
        return;
    const QPointF half = picture->boundingRect().center();
    picture->setPosition(from - half);
    const auto way = tw::sequence();
    way->append(tw::move(picture, FlyTargets::MiddleOf(to) - half, .5, QEasingCurve::InOutQuad))
        .join(tw::scale(picture, to->width() / picture->width(), .5));
    tw::play(way, picture)->completed = [picture] { AssetSystem::Instance().UnspawnUI(picture); };
}

static void burst(QPointF at)
{
    AudioManager::PlayEffect(&AudioClipSO::Get_Good);
    auto* const layer = UISystem::Instance().GetUIParent(UIShowLayer::TopResouce);
    auto* effect = qobject_cast<Burst*>(AssetSystem::Instance().SpawnUI("Effect_Boom", layer));
    if (!effect)
        return;
    effect->setPosition(at);
    effect->play(12);
    loop().after(2, effect, [effect] { AssetSystem::Instance().UnspawnUI(effect); });
}

void ShowDelivery(const BoardOrders::Delivered& delivered, const TaskNeeds& to, QQuickItem* card, QQuickItem* pay)
{
    auto* board = MergeController::CurrentController();
    if (board)
        board->ResetTipCountDown();
    QHash<QString, int> flown;
    for (const auto& item : delivered.items) {
        const QQuickItem* from = board ? board->ViewOf(item) : nullptr;
        if (!from && board)
            from = board->storeTrans;
        const QString name = item->PrefabName();
        fly(name, FlyTargets::MiddleOf(from ? from : card), to.IconOf(name, flown[name]++));
    }
    const QPointF middle = FlyTargets::MiddleOf(card);
    loop().after(.5, card, [=] { burst(middle); });
    const double pays = pay ? .5 : .9; // without a picture, the pay comes out of the burst
    loop().after(pays, card, [=] {
        AudioManager::PlayEffect(&AudioClipSO::finishTaskAndGetStar);
        if (pay)
            pay->setVisible(false);
    });
    // GameManager owns the delay, so that the counters rise even if the player leaves the board meanwhile.
    const QPointF from = pay ? FlyTargets::MiddleOf(pay) : middle;
    loop().after(pays, &GameManager::Instance(),
        [=, rewards = delivered.rewards] { GameManager::Instance().GiveRewardItem_anim(rewards, from); });
}
