#include "minigame/host/game/PropButton.h"
#include "base/Localization.h"
#include "game/shell/wallet/Currencies.h"
#include "minigame/package/levels/GlobalGameConfig.h"
#include "minigame/package/state/GameManager.h"
#include "ui/widgets/words/UiTip.h"

REGISTER(PropButton)

using Localization::Translate;
using Match::CommonConfig;
using Match::GamePropType;
using Match::Manager_MatchGame;

namespace {
struct PropKind {
    const char *picture, *name, *whyNot;
    GamePropType type;
    int CommonConfig::*price;
    const char* reason;
    bool (Manager_MatchGame::*isUsable)() const;
    bool (Manager_MatchGame::*use)();
};
}

static const PropKind& kindOf(PropButton::Prop prop)
{
    static const PropKind kinds[] {
        { "1f501", "Match/Aside", "Match/NoAside", GamePropType::eMatchRecycleProp,
            &CommonConfig::mUsePropRecycleCostGold_, "match_useRecycle", &Manager_MatchGame::IsPopRecycle,
            &Manager_MatchGame::DoRecycleLogic },
        { "21a9-fe0f", "Match/Undo", "Match/NoUndo", GamePropType::eMatchRollBackProp,
            &CommonConfig::mUsePropRollBackCostGold_, "match_useRollBack", &Manager_MatchGame::IsPopCardAction,
            &Manager_MatchGame::DoRollbackLogic },
        { "1f500", "Match/Shuffle", "Match/NoShuffle", GamePropType::eMatchShuffleProp,
            &CommonConfig::mUsePropShuffleCostGold_, "match_useShuffle", &Manager_MatchGame::IsPopChangePosition,
            &Manager_MatchGame::DoShuffleLogic },
    };
    return kinds[prop];
}

static int priceOf(const PropKind& kind) { return Match::GlobalGameConfig::GetConfig().mCommonConfig_.*kind.price; }

void PropButton::onCreated()
{
    picture->setSource(kindOf(prop).picture);
}

void PropButton::Refresh(const Manager_MatchGame& game)
{
    const auto& kind = kindOf(prop);
    t_name->SetText(Translate(kind.name));
    const int left = Match::GameManager::Instance().GetGamePropCount(kind.type);
    count->SetText(QString::number(left));
    t_price->SetText(QString::number(priceOf(kind)));
    const bool isSold = left < 1;
    price->setVisible(isSold);
    count->setVisible(!isSold);
    const bool isUsable = (game.*kind.isUsable)();
    costs = isSold || prop != Rollback; // quick taps on a free "Undo" all count: each takes back a tile
    if (isSold != std::exchange(m_isSold, isSold) || isUsable == disabled())
        Renew(); // a finger that is on the button already came for something else
    SetDisabled(!isUsable);
    whyNot = game.IsGameOver() ? QString() : Translate(kind.whyNot);
    picture->setGrey(disabled());
    // With one place left: "Aside" can't help once the level is lost.
    SetPulse(prop == Recycle && !isSold && game.HasOnePlaceLeft());
}

void PropButton::Use(Manager_MatchGame& game)
{
    const auto& kind = kindOf(prop);
    auto& player = Match::GameManager::Instance();
    auto& wallet = Currencies::Instance();
    if (prop == Shuffle && !game.WouldShuffle()) // asked before any price: a shuffle that changes nothing costs nothing
        return UiTip::Say(this, whyNot);
    const bool has = player.CheckGameProp(kind.type, 1);
    if ((!has && !wallet.CanAffordOrTip(CurrencyID::Gems, priceOf(kind))) || !(game.*kind.use)())
        return;
    if (has)
        player.ChangeGamePropCount(kind.type, -1);
    else
        wallet.Spend(CurrencyID::Gems, priceOf(kind), kind.reason);
    if (prop == Shuffle)
        Renew(); // tiles still whirl: nobody should pay again before they see the outcome
}
