#include "game/menu/pages/HomeFeature.h"
#include "game/mainline/orders/TaskGoalsManager.h"
#include "game/menu/panels/UIPanel_FollowFaceBook.h"
#include "game/promotion/games/Activity_CrossPromotion.h"
#include "game/shop/goods/GiftPackageManager.h"
#include "ui/panels/UISystem.h"

static std::function<void()> popup(const char* name)
{
    return [=] { UISystem::Instance().ShowUI(UIPanelDataBase(name, UIShowLayer::Popup)); };
}

static int level() { return TaskGoalsManager::Instance().curLevelIndex(); }

static Activity_CrossPromotion& games() { return Activity_CrossPromotion::Instance(); }
static QString promotedGame()
{
    const QString icon = games().IconOf(games().ActivityData().PackageID);
    return icon.isEmpty() ? "1f3ae" : icon;
}

static const GiftPackageManager& packages() { return GiftPackageManager::Instance(); }
static QString packagePicture() // those without one only come by themselves
{
    const auto* package = packages().GetGiftPackage();
    return package ? package->MainViewIcon : QString();
}

namespace {
struct Table {
    QList<HomeFeature> rows {
        {
            .name = "package",
            .side = HomeFeature::Left,
            .picture = packagePicture,
            .isOpen =
                [] {
                    return packages().PushGiftEndTime().isValid() && packages().HasPanel()
                        && !packagePicture().isEmpty();
                },
            .open = [] { packages().OpenGiftPackageView(false); },
            .end = [] { return packages().PushGiftEndTime(); },
            .now = TimeManager::UtcNow,
        },
        // TODO(promotion): a message in the game. By the device's clock
        {
            .name = "game",
            .side = HomeFeature::Left,
            .picture = promotedGame,
            .label = "Obj/Chain/EctypeDescribe11",
            .isOpen = [] { return games().HasPromotion(); },
            .open = popup("UIPanel_CrossPromotion"),
            .end = [] { return games().ActivityData().Claimed ? QDateTime() : games().ActivityData().EndDate; },
        },
        // TODO(events): three cycle gifts
        // TODO(seasons): five festivals, from level 5 on. By the device's clock
        // TODO(events): the day's event, with the picture of its board. By the device's clock
        // TODO(seasons): the branch, with the picture of its board. By the device's clock
        // TODO(offers): the saving pot; the bundle
        // TODO(cards): the album, or a joker that ends earlier
        // TODO(offers): one and one; the day's gift; the newcomer's package
        // TODO(seasons): the quick merge
        // TODO(minigame): the jigsaw
        {
            .name = "follow",
            .side = HomeFeature::Left,
            .picture = "1f5bc",
            .label = "Obj/Home/Follow",
            .isOpen = [] { return level() >= 8 && UIPanel_FollowFaceBook::HasReward(); },
            .open = popup("UIPanel_FollowFaceBook"),
        },
        // TODO(seasons): the season pass
        // TODO(events): the sign-in; the wardrobe, from level 6 on
        // TODO(offers): the fund for levels, from level 6 on; the month card
        // TODO(promotion): invitations
    };
};
}

QList<HomeFeature>& HomeFeature::All() { return single<Table>().rows; }

bool HomeFeature::IsShown() const
{
    const QDateTime last = end ? end() : QDateTime();
    return isOpen() && (!last.isValid() || now() < last);
}
