#include "minigame/host/game/UI_TutorMatchPick.h"
#include "minigame/host/game/Match_InGame.h"
#include "ui/tutorial/TutorControl.h"

static const TutorStepKind pick("pick", {}, [](auto& settings) { return new UI_TutorMatchPick(settings); });

// Chooses the kind that needs the fewest taps: the player may have taken a tile of another kind before. Takes the
// uppermost tiles, so that they stay the same when others come free.
QList<int> UI_TutorMatchPick::Wanted(const Match::Manager_MatchGame& game)
{
    const auto faceOf = [&](int tile) { return game.Tiles()[tile].mFaceTypeStr_; };
    QHash<QString, int> have;
    for (const int tile : game.CollectingItems())
        ++have[faceOf(tile)];
    QHash<QString, QList<int>> free;
    QList<int> fewest;
    for (int tile = int(game.Tiles().size()) - 1; tile >= 0; --tile) {
        if (!game.CanColect(tile))
            continue;
        auto& alike = free[faceOf(tile)];
        alike << tile;
        if (alike.size() + have.value(faceOf(tile)) == 3 && (fewest.isEmpty() || alike.size() < fewest.size()))
            fewest = alike;
    }
    return fewest;
}

QList<TutorLight> UI_TutorMatchPick::Lights() const
{
    QList<TutorLight> lights;
    const auto* picnic = Match_InGame::Open();
    if (!picnic)
        return lights;
    for (const int tile : Wanted(*picnic->Game()))
        lights << TutorLight { picnic->board->PlaceOf(tile) };
    if (!lights.isEmpty())
        lights << TutorLight { TutorControl::PlaceOf(picnic->board->tray), TutorLight::Look };
    return lights;
}

void UI_TutorMatchPick::OnTick()
{
    const auto* picnic = Match_InGame::Open();
    if (!picnic || picnic->Game()->GetMatchItemsLeftCountInAllGroup() < picnic->Game()->AllItemsCount())
        GoNext();
}
