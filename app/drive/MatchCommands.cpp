// The tile game, played without the jigsaw around it.
#include "app/drive/DriveCommand.h"
#include "engine/run/Loop.h"
#include "minigame/host/game/Match_InGame.h"
#include "ui/panels/UISystem.h"

using Match::JigsawDifficulty;
using Match::MatchGameMode;
using Match::MatchLevelConfig;
using Match::MatchTile;

namespace {
// Names a level as the player of the command does: the word for the set, and a number that begins
// with 1. It is small and copied into the callbacks, which outlive the command.
struct Picnic {
    QString set;
    int number;
};
}

// "ice": an ordinary level of two piles, the second one with ice, against the clock.
static std::shared_ptr<const MatchLevelConfig> levelOf(const Picnic& picnic)
{
    // "ice" takes its levels from the easy set. An unknown word lands there too, but isThere
    // refuses it before anything is loaded.
    const auto set = picnic.set == "hard" ? JigsawDifficulty::Hard : JigsawDifficulty::Easy;
    // "easy 3" is index 2; number 0 becomes -1 and is refused below.
    const int index = picnic.number - 1, count = MatchLevelConfig::Count(set);
    const bool isThere = QStringList { "easy", "hard", "ice" }.contains(picnic.set) && index >= 0 && index < count;
    const auto level = isThere ? MatchLevelConfig::Load(set, index) : nullptr;
    if (!level || picnic.set != "ice")
        return level;
    // The loaded level is const and stays as it is; the piles are added to a copy.
    auto more = std::make_shared<MatchLevelConfig>(*level);
    // The second pile comes from the level after it, and for the last level from the first: with
    // 40 levels, index 39 leads to 40 % 40 = 0.
    const auto& next = MatchLevelConfig::Load(set, (index + 1) % count)->mGroupsConfigList_;
    more->mGroupsConfigList_.insert(more->mGroupsConfigList_.end(), next.begin(), next.end());
    more->mLevelLimitTime_ = 180;
    return more;
}

static MatchGameMode modeOf(const Picnic& picnic) // neither mode wins a piece of the jigsaw here
{
    return picnic.set == "ice" ? MatchGameMode::eNormal : MatchGameMode::eDaily;
}

// Listens to one game only. Since Begin brings a new game, the function calls itself again after
// it; otherwise the series would stop after the second level.
static void goOnAfterTheEnd(Match_InGame* screen, const Picnic& picnic)
{
    const auto* game = screen->Game().get();
    screen->Game()->ended.listen(screen, [=] {
        // A won game adds 1 and a lost one 0, so after "easy 3" comes easy 4 or easy 3 once more.
        // Past the last level it starts over with 1.
        Picnic next { picnic.set, picnic.number + game->IsWon() };
        if (!levelOf(next))
            next.number = 1;
        loop().after(2, screen, [=] {
            // During the pause another game may have been started on this screen; that one must
            // not be replaced.
            if (screen->Game().get() != game)
                return;
            screen->Begin(levelOf(next), modeOf(next));
            goOnAfterTheEnd(screen, next);
        });
    });
}

// The level is looked up before the screen changes, so a wrong name or number leaves the player
// where they are.
static void Play(Drive&, const QString& set, double number)
{
    const Picnic picnic { set, int(number) };
    const auto level = levelOf(picnic);
    if (!level)
        throw DriveFault("there is no such level");
    UIPanelData_MatchInGame request(level, modeOf(picnic));
    // The listener can be attached only when the panel is shown, for it needs the open screen and
    // its game.
    request.ShowEndCallBack = [picnic](auto*) { goOnAfterTheEnd(Match_InGame::Open(), picnic); };
    UISystem::Instance().ChangeScreen(request);
}

static Match::Manager_MatchGame& gameOf(const Match_InGame* screen)
{
    if (!screen || !screen->Game())
        throw DriveFault("no picnic is open");
    return *screen->Game();
}

// To win, takes tiles that have most of their like in the tray; to lose, those that have the fewest.
static void Finish(Drive&, const QString& how)
{
    auto& game = gameOf(Match_InGame::Open());
    const bool wins = how == "won";
    // The limit ends the loop even if shuffling and going on never lead to a win.
    for (int moves = 0; moves < 5000 && !game.IsWon(); ++moves) {
        // A lost game is the goal for "lost". For "won" it has to be continued first, and if that
        // is refused, the command gives up.
        if (game.IsGameOver()) {
            if (!wins || !Match_InGame::GoOn())
                return;
            game.DoShuffleLogic(); // without shuffling, the same tiles would be taken again
        }
        QMap<QString, int> worth;
        // A tile in the tray weighs 10 and a free one 1. A face with two in the tray and three
        // free is worth 23, one with none in the tray and four free is worth 4: to win, the first
        // is taken, to lose, the second.
        for (const int tile : game.CollectingItems())
            worth[game.Tiles()[tile].mFaceTypeStr_] += 10;
        QList<int> free;
        for (int tile = 0; tile < int(game.Tiles().size()); ++tile)
            if (game.CanColect(tile)) {
                free << tile;
                ++worth[game.Tiles()[tile].mFaceTypeStr_];
            }
        // The minus sign turns the order round, so the same search for the largest finds the least
        // worth.
        const auto worthOf = [&](int tile) { return worth[game.Tiles()[tile].mFaceTypeStr_] * (wins ? 1 : -1); };
        // If nothing is free or the game refuses the tile, it ends here without the wished result.
        if (free.isEmpty() || !game.Collect(*std::ranges::max_element(free, {}, worthOf)))
            return;
    }
}

// Sorts the tiles by whether they can be taken now. Those that can't count as covered only while
// they lie in the pile or aside, so tiles in the tray or already gone are left out.
static Json Tiles(Drive&)
{
    const auto* screen = Match_InGame::Open();
    const auto& game = gameOf(screen);
    Json::Array free, tray;
    int covered = 0;
    for (int i = 0; const auto& tile : game.Tiles()) {
        if (game.CanColect(i)) {
            // The middle of the tile, rounded to whole units, can be given to the touch command as
            // it is.
            const QPointF place = screen->board->PlaceOf(i).center();
            free.push_back(Json::Object { { "face", tile.mFaceTypeStr_ }, { "x", qRound(place.x()) },
                { "y", qRound(place.y()) }, { "aside", tile.place == MatchTile::Aside }, { "ice", tile.ice } });
        } else if (tile.place == MatchTile::Pile || tile.place == MatchTile::Aside)
            ++covered;
        // i is the tile's index, by which the game and the board know it, so it must grow for
        // every tile, free or not.
        ++i;
    }
    for (const int tile : game.CollectingItems())
        tray.push_back(game.Tiles()[tile].mFaceTypeStr_);
    // "end" is empty as long as the game is undecided.
    return Json::Object { { "free", free }, { "tray", tray }, { "covered", covered },
        { "end",
            game.IsWon()            ? "won"
                : game.IsGameOver() ? "lost"
                                    : "" } };
}

static const DriveCommand matchCommands[] {
    { "picnic",
        "SET NUMBER: plays a level of the tile game, like easy 3, hard 40, or ice 1 against the clock; then the next",
        Play },
    { "finish", "won|lost: the level that is played comes to this end", Finish },
    { "tiles", "what lies free at the picnic, and where to touch it; what lies in the tray", Tiles },
};
