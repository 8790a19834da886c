// What a neighbour does in town beside the board, as far as it has opened.
#include "tests/journeys/Neighbour.h"
#include <gtest/gtest.h>

// Makes one round of the town's side attractions. Each visit goes through Go, which starts from
// the home page and touches its way to a place; if the way fails, the visit is skipped and the
// round goes on. Decisions rest on m_front, m_seen and m_board, so the loops call Look before they
// read them again. Gather collects the gifts for goals, pass, team and season, while belt and
// picnic have loops of their own that make one move per turn. These loops have a limit of turns,
// so a screen that never changes can't hold up the round.
void Neighbour::GoOut()
{
    ClaimGoals();
    OpenPass();
    VisitTeam();
    PlaySeason(2);
    PlayAtBelt();
    PlayPicnic();
    FindHome();
}

// Places are touched in order, and the first that can't be reached ends the walk with false. An
// empty way only goes home and gives true.
bool Neighbour::Go(const QStringList& way)
{
    FindHome();
    return std::ranges::all_of(way, [this](auto& place) {
        for (int tries = 0; tries < 10; ++tries) {
            if (TouchFirst({ place }))
                return true;
            Look();
            if (!Learn() && !Leave()) // closes what covers the place
                return false;
        }
        return false;
    });
}

// Touches all gifts on a panel. What covers the panel meanwhile shows the prizes, and is closed.
void Neighbour::Gather(const QString& panel, const QStringList& gifts)
{
    QSet<QString> inVain;
    // A fingerprint of the panel in front and of the texts and positions of gifts and of what lies
    // under TopResource. Gather compares it before and after a touch; a popup that opens changes
    // m_front and so counts as success.
    const auto belongings = [&] {
        QString all = m_front;
        for (const auto& seen : m_seen)
            if (gifts.contains(seen.name()) || seen.path.startsWith("TopResource"))
                all += seen.text + At(seen.middle);
        return all;
    };
    for (int steps = 0; steps < 60; ++steps) {
        Look();
        if (m_front != panel) {
            if (!Learn() && !Leave())
                return;
            continue;
        }
        KeepPicture();
        const auto gift = std::ranges::find_if(
            m_seen, [&](auto& seen) { return gifts.contains(seen.name()) && !inVain.contains(At(seen.middle)); });
        if (gift == m_seen.end())
            return;
        // Both are taken before the touch: gift points into m_seen, which the next Look may
        // refill, and the fingerprint must show the state before.
        const QString place = At(gift->middle), before = belongings();
        player.touch(place);
        Watch(2);
        Look();
        // The place is remembered, not the name, since several gifts can share one name. It stays
        // barred until Gather returns, which lets the search run out of gifts and end.
        if (belongings() == before) // nothing has changed: this gift isn't ready yet
            inVain << place;
    }
}

void Neighbour::ClaimGoals()
{
    if (Go({ "UI_MainMenu/start" }) && TouchFirst({ "dailyGoals" }))
        Gather("UIPanel_DailyTask", { "claim", "claimWeek", "openChest" });
}

void Neighbour::OpenPass()
{
    if (!Go({ "UI_Battlepass_MainBanner" }))
        return;
    // Buying comes before gathering, so that whatever it makes claimable is collected in the same
    // visit. The count drops once the first button is touched, even if the second isn't found, and
    // by at most one per visit.
    if (purchases > 0 && TouchFirst({ "UIPanel_BattlePass/buy" })) {
        --purchases;
        TouchFirst({ "UIPanel_BuyBattlePass/buy" });
    }
    Gather("UIPanel_BattlePass", { "claim" });
}

void Neighbour::VisitTeam()
{
    if (!Go({ "UI_MainMenu/tabs/tab3" }))
        return;
    Look();
    KeepPicture("team");
    // Joining is skipped when no team is there to view, and the name is typed only if the game
    // asks for it. The gathering below runs in either case.
    if (TouchFirst({ "UI_League_UnJoinSocail/teams/view" })) {
        if (TouchFirst({ "UIPanel_ChangeName/name" })) {
            for (const char letter : std::string_view("Mia"))
                player.command(QString("key ") + letter);
            TouchFirst({ "UIPanel_ChangeName/okay" });
        }
        TouchFirst({ "UI_League_TeamInfo/join" });
    }
    Gather("UI_MainMenu", { "helpOut", "take" });
    TouchFirst({ "UI_League_JoinedSocail/ask" });
    if (TouchFirst({ "TopResource/energy" }))
        Gather("UIPanel_TopPopup", { "take" }); // energy that members have sent
}

void Neighbour::PlaySeason(double minutes)
{
    for (const char* board : { "season", "festival" }) {
        if (!Go({ QString("UI_MainMenu/") + board }))
            continue;
        Look();
        // Copied, because Gather and Play change m_front. The name is read from the screen, as it
        // isn't known beforehand which panel a board opens.
        const QString panel = m_front;
        Gather(panel, { "claim" });
        // Each board gets the full time: with the 2 minutes from GoOut, both together can take 4.
        if (TouchFirst({ panel + "/enter" }))
            Play(minutes);
    }
}

void Neighbour::PlayAtBelt()
{
    if (!Go({ "UI_MainMenu/start", "belt" }))
        return;
    Look();
    KeepPicture();
    // Must be read before begin is touched, while the menu is in front; ServeAtBelt needs this
    // order later to know which dishes are still to come.
    QStringList dishes; // as the belt's menu shows them, the next dish first
    for (const auto& seen : m_seen)
        if (seen.path.contains("/SimpleItem/") && LevelOf(seen.name()))
            dishes << seen.name();
    TouchFirst({ "UIPanel_RotateMerge/begin" });
    for (int acts = 0; acts < 900; ++acts) {
        Look();
        if (m_front == "UI_MainMenu" || m_front == "UIPanel_Merge")
            return;
        // Leave is called only when something other than the belt is in front; with the belt
        // itself there, having nothing to do just means waiting for the next plates.
        if (!ServeAtBelt(dishes) && !Learn() && m_front != "UIPanel_RotateMerge")
            Leave();
        player.wait(.3);
    }
    ADD_FAILURE() << "the belt never ends";
}

// Serves what Andrew wants now, merges what fits, and takes from the belt what is needed.
bool Neighbour::ServeAtBelt(QStringList dishes)
{
    QList<Seen> plates;
    QString next; // the dish that Andrew wants now
    for (const auto& seen : m_seen)
        if (seen.path.contains("/belt/"))
            plates << seen;
        else if (seen.path == "Normal/UIPanel_RotateMerge/" + seen.name() && LevelOf(seen.name()))
            next = seen.name();
    if (m_front != "UIPanel_RotateMerge" || next.isEmpty() || Shows("begin"))
        return false;
    // Forgets the dishes already served: with A, B, C on the menu and B wanted, the index 1
    // removes A. If the wanted dish isn't on the menu, indexOf gives -1 and nothing is removed.
    // The list is a copy, so each call starts from the whole menu.
    dishes.remove(0, std::max(0, int(dishes.indexOf(next))));
    // An item counts for a dish of its own chain whose level it doesn't exceed, as merging only
    // leads upwards. Level 2 towards a wanted level 4 gives 102, level 5 towards a later level 6
    // gives 5, so the wanted dish comes first.
    const auto worth = [&](const Seen& seen) { // 0: no dish needs this
        const QString chain = ChainOf(seen.name());
        int most = 0;
        for (const auto& dish : dishes)
            if (ChainOf(dish) == chain && LevelOf(seen.name()) <= LevelOf(dish))
                most = std::max(most, LevelOf(seen.name()) + (dish == next ? 100 : 0));
        return most;
    };
    const auto better = [&](const Seen& one, const Seen& other) { return worth(one) > worth(other); };
    std::ranges::sort(m_board, better);
    std::ranges::sort(plates, better);
    for (const auto& one : m_board)
        if (one.name() == next)
            return player.refused("touch " + At(one.middle)).isEmpty();
    // Two alike are merged unless they are themselves a dish still to be served, which merging
    // would use up. As the board is sorted, the most useful pair comes first.
    for (const auto& one : m_board)
        for (const auto& other : m_board)
            if (&one != &other && one.name() == other.name() && !dishes.contains(one.name()))
                return player.refused("drag " + At(one.middle) + ' ' + At(other.middle)).isEmpty();
    // The test for empty plates must come first, as first() needs an element. Plates of worth 0
    // are left on the belt so they don't fill the board.
    return !plates.isEmpty() && worth(plates.first()) > 0 && m_board.size() < 35
        && player.refused("touch " + At(plates.first().middle)).isEmpty();
}

void Neighbour::PlayPicnic()
{
    for (int picnic = 0; picnic < picnics && Go({ "UI_MainMenu/jigsaw" }); ++picnic) {
        bool hasBegun = false;
        for (int steps = 0; steps < 500; ++steps) {
            Look();
            KeepPicture();
            const bool isAtEasel = m_front == "UIPanel_Match_Jigsaw", chooses = m_front == "UIPanel_Match_JigsawStart";
            if (m_front == "UI_MainMenu" || (hasBegun && isAtEasel))
                break;
            // Reads hasBegun before the next line sets it, so play is still touched on the start
            // panel. From then on, the easel in front ends this picnic.
            const bool plays = !hasBegun && (isAtEasel || chooses) && TouchFirst({ m_front + "/play" });
            hasBegun |= chooses; // the easel in front now means that the level is over, or couldn't begin
            if (!plays && !TakeTile() && !Learn()) {
                Watch(2); // the prizes
                Leave();
            }
            player.wait(.3);
        }
    }
}

// Takes a tile of which free ones can make three, best with the fewest, or one that has its like in the tray.
bool Neighbour::TakeTile()
{
    // False hands the turn to Learn while a lesson runs. Otherwise the result is true even if no
    // tile was free or the touch was refused, and the caller just tries again.
    if (m_front != "Match_InGame" || Lesson()["runs"].toBool())
        return false;
    const Json tiles = player.command("tiles");
    QMap<QString, int> inTray, isFree;
    for (const auto& face : tiles["tray"].array())
        ++inTray[face.toQString()];
    for (const auto& tile : tiles["free"].array())
        ++isFree[tile["face"].toQString()];
    const Json* best = nullptr;
    std::pair<bool, int> most;
    for (const auto& tile : tiles["free"].array()) {
        const QString face = tile["face"].toQString();
        const bool isWhole = inTray[face] + isFree[face] >= 3;
        // Pairs compare by their first part, then by the second: two in the tray and one free give
        // (true, 2), which beats three free ones with (true, 0), and both beat (false, 1). On a
        // tie the earlier tile stays.
        if (const std::pair worth(isWhole, inTray[face]); !best || worth > most) {
            best = &tile;
            most = worth;
        }
    }
    if (best)
        player.refused("touch " + At({ (*best)["x"].toDouble(), (*best)["y"].toDouble() }));
    return true;
}
