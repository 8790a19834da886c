/*
 * Offers a pack of lives and two more rewards for money, or hides itself. refillPack() makes the
 * offer from one remote row and returns nothing unless the whole of it can be sold; onCreated()
 * shows and sells exactly that result.
 */
#include "minigame/host/game/UI_Match_Refillpack.h"
#include "base/GameConfig.h"
#include "base/Localization.h"
#include "game/items/RewardText.h"
#include "game/shell/GameManager.h"

REGISTER(UI_Match_Refillpack)

// No pack if anything in it is missing, damaged or newer than this game: nobody shall pay for half of one.
static std::optional<PayPackDefinition> refillPack()
{
    static constexpr auto remoteKey = "match_refillpack";
    const auto remote = GameConfig::GetRemote(remoteKey);
    if (!remote)
        return {};
    const TableRow row(*remote);
    // 5 is the starting number, which the row's own may replace.
    MergeRewardItem lives { "matchLife", 5 };
    row.Read("matchenergy", lives.num);
    PayPackDefinition pack {
        .SaveID = remoteKey, .PayIdText = row.Text("payid"), .RewardItems = { lives }, .Cost = 2.99f
    };
    // A column that can't be read still adds an empty reward instead of being skipped, so that the
    // check of the whole pack has an entry to judge for it.
    for (const char* column : { "reward1", "reward2" })
        pack.RewardItems << RewardText::TryParseMergeRewardItem(row.Text(column)).value_or(MergeRewardItem());
    const bool isWhole = std::ranges::all_of(pack.RewardItems, &MergeRewardItem::IsValidReward);
    return pack.PayID() && isWhole && GameManager::Instance().CanGive(pack.RewardItems) ? std::optional(pack)
                                                                                        : std::nullopt;
}

void UI_Match_Refillpack::onCreated()
{
    const auto pack = refillPack();
    setVisible(pack.has_value());
    if (!pack)
        return;
    text_title->SetText(Localization::Translate("Match/FreshCanvas"));
    rewards->Show(pack->RewardItems, {});
    btn_buy->Sell(*pack);
}
