#include "minigame/host/game/UI_TutorMatchPick.h"
#include "minigame/host/game/Match_InGame.h"
#include "ui/panels/UISystem.h"
#include "ui/tutorial/TutorControl.h"

static const TutorStepKind pick("pick", {}, [](auto& settings) { return new UI_TutorMatchPick(settings); });

static const Match_InGame* picnic() { return UISystem::Instance().TryGetUI<Match_InGame>("Match_InGame"); }

// Of the kind that lies in the tray already, or else of the first that has three of them; the uppermost ones, so that they
// stay the same when others come free.
static QList<int> wanted(const Match::Manager_MatchGame& game)
{
    const auto& tray = game.CollectingItems();
    const auto faceOf = [&](int tile) { return game.Tiles()[tile].mFaceTypeStr_; };
    QHash<QString, QList<int>> free;
    for (int tile = int(game.Tiles().size()) - 1; tile >= 0; --tile) {
        if (!game.CanColect(tile))
            continue;
        auto& alike = free[faceOf(tile)];
        alike << tile;
        if (alike.size() + tray.size() == 3 && (tray.isEmpty() || faceOf(tile) == faceOf(tray.first())))
            return alike;
    }
    return {};
}

QList<TutorLight> UI_TutorMatchPick::Lights() const
{
    QList<TutorLight> lights;
    for (const int tile : wanted(*picnic()->Game())) {
        QRectF place({}, Match::MatchNormalItem::whole);
        place.moveCenter(picnic()->board->MiddleOf(tile));
        lights << TutorLight { place };
    }
    if (!lights.isEmpty())
        lights << TutorLight { TutorControl::PlaceOf(picnic()->board->tray), TutorLight::Look };
    return lights;
}

void UI_TutorMatchPick::OnTick()
{
    const auto& game = *picnic()->Game();
    if (game.GetMatchItemsLeftCountInAllGroup() < game.AllItemsCount())
        GoNext();
}
