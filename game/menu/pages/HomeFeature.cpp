#include "game/menu/pages/HomeFeature.h"
#include "base/SaveUtils.h"
#include "game/mainline/orders/TaskGoalsManager.h"
#include "ui/panels/UISystem.h"

static std::function<void()> popup(const char* name)
{
    return [=] { UISystem::Instance().ShowUI(UIPanelDataBase(name, UIShowLayer::Popup)); };
}

namespace {
struct Table {
    using F = HomeFeature;
    QList<HomeFeature> rows {
        // TODO(shop): the pushed package, by the device's clock
        // TODO(promotion): the message in the game, by the device's clock
        // TODO(events): three cycle gifts
        // TODO(seasons): five festivals, by the device's clock, and from level 5 on
        // TODO(events): the day's event, by the device's clock; its picture is that of today's board
        // TODO(seasons): the branch, by the device's clock; its picture is that of its board
        // TODO(offers): the saving pot, the bundle
        // TODO(cards): the album; while a joker ends earlier, it shows that
        // TODO(offers): one and one, the day's gift, the newcomer's
        // TODO(seasons): the quick merge, the season pass
        // TODO(minigame): the jigsaw
        // TODO(events): the sign-in, the wardrobe
        // TODO(offers): the fund for levels, the month card
        // TODO(promotion): invitations
        { F::Left, "1f44b", "Obj/Home/Follow",
            [] {
                return TaskGoalsManager::Instance().curLevelIndex() >= 8
                    && !SaveUtils::GetBool("SaveKey_OncePop_FaceBookFollow");
            },
            popup("UIPanel_FollowFaceBook") },
    };
};
}

QList<HomeFeature>& HomeFeature::All() { return single<Table>().rows; }

bool HomeFeature::IsShown() const
{
    const QDateTime last = end ? end() : QDateTime();
    return isOpen() && (!last.isValid() || now() < last);
}
