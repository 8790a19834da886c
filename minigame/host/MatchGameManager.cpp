#include "minigame/host/MatchGameManager.h"
#include "base/Localization.h"
#include "base/SaveUtils.h"
#include "game/mainline/orders/TaskGoalsManager.h"
#include "game/shell/wallet/Currencies.h"
#include "minigame/package/state/GameManager.h"
#include "minigame/package/state/GameSaver.h"
#include "minigame/package/state/JigsawActiveManager.h"
#include "sdk/core/data/ConvertExtensions.h"
#include "sdk/core/reports/AnalyticsUtils.h"
#include "ui/panels/UISystem.h"
#include "ui/tutorial/UI_TutorManager.h"

using Match::JigsawActiveManager;

static constexpr QLatin1StringView ofLastTurn { "last_" };

MatchGameManager& MatchGameManager::Instance() { return single<MatchGameManager>(); }

void MatchGameManager::Init()
{
    InitPassData(); // first: the pass decides up to how many lives LoadGame() lets grow
    Match::GameSaver::LoadGame();
    ChickPassSignDay();
}

int MatchGameManager::curLevel() const { return TaskGoalsManager::Instance().curLevelIndex(); }

int MatchGameManager::GetExPower() const { return m_isPassBought ? passLives : 0; }

// ---- Pieces that were paid for

void MatchGameManager::DONewTurn(bool isOfBefore)
{
    QStringList names;
    for (const QString& name : m_unlocked.get())
        if (!name.startsWith(ofLastTurn))
            names << ofLastTurn + name;
        else if (isOfBefore)
            names << name.sliced(ofLastTurn.size());
    m_unlocked = names;
    ChickPassSignDay(); // a turn may begin while the game runs: then the pass counts today
}

bool MatchGameManager::ChickLvUnlock(int group, int index) const { return m_unlocked->contains(NameOf(group, index)); }

int MatchGameManager::PriceOfPiece() { return Match::GlobalGameConfig::GetConfig().mCommonConfig_.mPieceCostCoins_; }

bool MatchGameManager::StartGame(int group, int index, bool isGift)
{
    auto& jigsaw = JigsawActiveManager::Instance();
    if (IsOnTheWay() || group != jigsaw.GameGroupIndex() || !jigsaw.CanStartGame(group, index))
        return false;
    if (!jigsaw.LevelOf(group, index)) {
        BackToEasel(Localization::Translate("Match/NoPicnic"));
        return false;
    }
    if (!ChickLvUnlock(group, index)) {
        auto& wallet = Currencies::Instance();
        if (!isGift
            && (!wallet.CanAffordOrTip(CurrencyID::Coins, PriceOfPiece())
                || !wallet.Spend(CurrencyID::Coins, PriceOfPiece(), "MatchGame")))
            return false;
        if (isGift)
            Quelto::AnalyticsUtils::TrackEvent("match_gamefirstin");
        m_unlocked = m_unlocked.get() + QStringList(NameOf(group, index));
        changed();
    }
    jigsaw._GameItemIndex = index; // set even if no lives are left: the easel then still has this piece chosen
    auto& lives = Match::GameManager::Instance();
    if (lives.Power() < 1 && !lives.IsPowerUnlimit()) {
        UISystem::Instance().ShowUI(UIPanelDataBase("UIPanel_Match_RecoveryLife", UIShowLayer::Popup));
        return false;
    }
    SetCurLvReward();
    DOLoading(group, index);
    UI_TutorManager::SetKnown("FirstMatchGame"); // the player has found the way without the lesson
    Quelto::AnalyticsUtils::TrackEvent("match_entergame", { { "label", NameOf(group, index) } });
    return true;
}

// ---- For the cloud copy

Json MatchGameManager::GetSaveDataToFirestore() const
{
    return Json::Object {
        { "baseData", Match::GameSaver::UpdateDataToFirestore() },
        { "collectData", SaveUtils::GetString(chestsKey) },
        { "passData", SaveUtils::GetString(passKey) },
        { "unlocklvData", SaveUtils::GetString(unlockedKey) },
    };
}

// An empty part means that nothing was claimed, bought or paid for in the copied game: it replaces what this game had.
void MatchGameManager::SetSaveDataFromFirestore(const Json& data)
{
    using Quelto::ConvertExtensions::Text;
    const QString game = Text(data["baseData"]);
    if (game.isEmpty()) // the copy is from a game that had no easel yet
        return;
    SaveUtils::SetString(chestsKey, Text(data["collectData"]));
    SaveUtils::SetString(passKey, Text(data["passData"]));
    SaveUtils::SetString(unlockedKey, Text(data["unlocklvData"]));
    LoadPassData();                                // first: the pass decides up to how many lives have grown since
    m_unlocked = SaveUtils::GetNames(unlockedKey); // first: the tile game may find a new turn as soon as it is loaded
    if (!Match::GameSaver::SetDownLoadDataFromFirestore(game))
        qWarning("the cloud copy's tile game can't be read");
}
