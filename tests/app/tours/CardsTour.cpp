/*
 * Shows the card album's guide, popups and pages in each language to see whether their texts have
 * room. It then goes through the groups, gives the player each card, and ends with the panel for
 * the complete album. The cards have to come before the panels that show or celebrate them.
 */
#include "game/board/controller/UIPanel_OpenCardPakageData.h"
#include "game/cards/album/UIPanel_CardTipData_Vorl.h"
#include "game/cards/album/UIPanel_CollectCardData_Vorl.h"
#include "game/cards/jokers/UIPanelData_ChooseNow_Vorl.h"
#include "game/cards/jokers/UIPanel_FixChooseData.h"
#include "game/cards/jokers/UIPanel_JokerCardChooseData.h"
#include "game/cards/module/CollectCardSystem.h"
#include "game/cards/prizes/UIPanel_CompleteCardGroupData.h"
#include "game/items/UIPanelData_ShowCollectCard.h"
#include "game/shell/rewards/UIPanelData_GetjokerCard_Vorl.h"
#include "tests/app/tours/Languages.h"

TEST_P(Languages, HaveRoomInTheAlbum)
{
    openOnly("UIPanel_CollectCardGuide");
    for (int page = 1; page <= 6; ++page) {
        look(QString("album-guide%1").arg(page));
        // Six pages need five taps, so the last page is left to close().
        if (page < 6)
            does("touch UIPanel_CollectCardGuide/next");
    }
    close();
    auto& album = CollectCardSystem::Instance();
    album.AddCardByNameAndCount("Season1_Town_1", 120);
    for (const char* joker : { "Joker_Card", "Joker_GoldenCard" }) {
        album.AddCardByNameAndCount(joker, 1);
        show(UIPanelData_GetjokerCard_Vorl(joker), joker);
        show(UIPanel_JokerCardChooseData(joker), joker);
    }
    show(UIPanelData_ChooseNow_Vorl());
    show(UIPanel_CardTipData_Vorl("Season1_Town_1"));
    show(UIPanelData_ShowCollectCard("Season1_Town_1"));
    show(UIPanel_FixChooseData(false, "Season1_Wild_1", false));
    show(UIPanel_OpenCardPakageData("Season_Pack3", [] { return true; }));
    show("UIPanel_CardGroup");
    show("UIPanel_CardShop");
    for (const auto* group : album.Groups()) {
        for (const auto* card : group->cardList) {
            album.AddCardByNameAndCount(card->cardName, 1);
            panels().ShowUI(UIPanel_CardTipData_Vorl(card->cardName));
            run(1);
            // Each postcard is only measured, while the panels around it go through show().
            expectRoomFor({}, "the postcard " + card->cardName);
            close();
        }
        show(UIPanel_CollectCardData_Vorl(group->groupName), '-' + group->groupName);
        show(UIPanel_CompleteCardGroupData(group->groupName));
        // Claimed after its panel was shown, and for each group before the panel for the whole
        // album.
        album.ClaimGroupReward(group->groupName, {});
    }
    show("UIPanel_CompleteTotal");
}
