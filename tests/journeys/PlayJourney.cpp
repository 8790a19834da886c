// The first levels, played by touch alone by somebody who knows what the screen shows.
#include "tests/journeys/Player.h"
#include <QDateTime>
#include <QMap>
#include <QPointF>
#include <gtest/gtest.h>

namespace {
struct Seen {
    QString path, text;
    QPointF middle;
    QString name() const { return path.section('/', -1); }
};

// Each Act() reads the screen anew and then tries one kind of step after another until one
// applies. The lists below hold just for that one look, since a step changes the screen they
// describe.
class Neighbour {
public:
    Player player;

    int Level() { return Progress()["curLevelIndex"].toInt(); }
    Json Progress() { return Json::parse(player.ask("mmGetStringValue", { "GoalsTask", "" }).toText()); }
    QString Owned() // as it is saved
    {
        QString all;
        for (const char* key :
            { "GoalsTask", "LevelData_MergeMapConfig", "LevelStoreData_MergeMapConfig", "RewardBox_Reward" })
            all += player.ask("mmGetStringValue", { key, "" }).toQString();
        for (const char* key : { "Currency_Coins", "Currency_Gems" })
            all += player.ask("mmGetIntValue", { key, 0 }).toQString();
        return all;
    }
    void Act(); // what seems best right now

private:
    void Look();
    bool TouchFirst(const QStringList& places);
    bool Merge();
    bool Learn();
    bool Use();
    bool Rest(); // until there is energy again
    bool TapProducer();

    void Touch(const QString& place, double wait)
    {
        player.touch(place);
        player.wait(wait);
    }
    static QString At(QPointF place) { return QString("%1 %2").arg(place.x()).arg(place.y()); }
    // "Desserts_3" and "Desserts_3_web" both give the chain "Desserts" and the level 3. A name
    // without a number gives level 0.
    static QString ChainOf(const QString& item) { return item.section('_', 0, 0); }
    static int LevelOf(const QString& item) { return item.section('_', 1, 1).toInt(); }

    QList<Seen> m_seen, m_board;
    int m_free = 0;                         // cells
    QMap<QString, int> m_wanted, m_highest; // how many of an item; up to which level of a chain
    QStringList m_lacking;                  // chains
};
}

void Neighbour::Look()
{
    m_seen.clear();
    m_board.clear();
    m_wanted.clear();
    m_highest.clear();
    m_lacking.clear();
    // Each item found under /board/ takes one of these cells. A box does so too but stays out of
    // m_board, so nothing tries to drag or tap it.
    m_free = 56;
    QString wanted;
    const Json state = player.state();
    for (const auto& item : state["items"].array()) {
        const auto& rect = item["rect"];
        const auto at = [&](int i) { return rect[i].toDouble(); };
        m_seen << Seen { item["path"].toQString(), item["text"].toQString(), { at(0) + at(2) / 2, at(1) + at(3) / 2 } };
        const auto& seen = m_seen.last();
        const bool liesOnBoard = seen.path.contains("/board/");
        m_free -= liesOnBoard;
        if (liesOnBoard && seen.name() != "box")
            m_board << seen;
        if (seen.path.contains("TaskItemNeed/")) {
            // The counter carries no item name of its own, so this remembers whose it is. It
            // relies on the state listing the wanted item before its counter.
            wanted = seen.name();
            m_highest[ChainOf(wanted)] = std::max(m_highest.value(ChainOf(wanted)), LevelOf(wanted));
        } else if (seen.name() == "TaskItemNeed" && !seen.text.isEmpty()) { // "0/2"
            // "0/2" adds 2 to what is wanted and marks the chain as lacking. "2/2" adds 2 as well,
            // which keeps Merge() from using up goods that a task still needs. Several needs for
            // the same item add up.
            const int have = seen.text.section('/', 0, 0).toInt(), need = seen.text.section('/', 1).toInt();
            m_wanted[wanted] += need;
            if (have < need)
                m_lacking << ChainOf(wanted);
        }
    }
}

bool Neighbour::TouchFirst(const QStringList& places)
{
    // The order of the places is their rank. A place that isn't there is normal here, so this asks
    // refused(), while command() would fail the test.
    for (const auto& place : places)
        if (player.refused("touch " + place).isEmpty()) { // it is there, and nothing lies over it
            player.wait(2.5);
            return true;
        }
    return false;
}

// Only what is spare, and no further than anybody asks for, unless the board is full.
bool Neighbour::Merge()
{
    for (const auto& one : m_board)
        for (const auto& other : m_board) {
            const QString name = one.name(), chain = ChainOf(name);
            const bool isWeb = other.name() == name + "_web";
            if (&one == &other || !(isWeb || other.name() == name) || name.endsWith("_web"))
                continue;
            const auto have
                = std::count_if(m_board.begin(), m_board.end(), [&](auto& it) { return it.name() == name; });
            // With three Desserts_2 and one wanted, two are spare and may be merged. With two on
            // the board, one is spare, which is enough just for a webbed twin, as that takes a
            // single plain item.
            const auto spare = have - m_wanted.value(name);
            // While more than two cells are free, a chain stops at the highest level asked for: if
            // that is 3, two Desserts_3 stay apart. A chain that nobody asks for counts as 99 and
            // so merges on.
            if (spare < (isWeb ? 1 : 2) || (m_free > 2 && LevelOf(name) >= m_highest.value(chain, 99)))
                continue;
            player.command("drag " + At(one.middle) + " " + At(other.middle));
            player.wait(.6);
            return true;
        }
    return false;
}

// What a running lesson asks for.
bool Neighbour::Learn()
{
    const Json lesson = player.command("lesson");
    if (!lesson["runs"].toBool())
        return false;
    const auto place = [&](const char* what) {
        return At({ lesson[what][size_t(0)].toDouble(), lesson[what][size_t(1)].toDouble() });
    };
    // Without a goal this is a tap, on the look point if there is no touch point. With none of the
    // three it just waits, and the true below still keeps Act() from doing anything else during a
    // lesson.
    if (!lesson["goal"].isNull())
        player.command("drag " + place("touch") + " " + place("goal"));
    else if (!lesson["touch"].isNull() || !lesson["look"].isNull())
        player.touch(place(lesson["touch"].isNull() ? "look" : "touch"));
    player.wait(1);
    return true;
}

// Energy, coins and hourglasses.
bool Neighbour::Use()
{
    for (const auto& item : m_board)
        if (QStringList { "Energy", "Coins", "TimeBooster" }.contains(ChainOf(item.name()))
            && !item.name().endsWith("_web")) {
            Touch(At(item.middle), .4);
            Touch(At(item.middle), 1);
            return true;
        }
    return false;
}

bool Neighbour::Rest()
{
    if (std::none_of(m_seen.begin(), m_seen.end(),
            [](auto& it) { return it.path.contains("UI_TopResource/energy") && it.text == "0"; }))
        return false;
    // The new hour is kept in player.clock because start() passes that on: without it, the restart
    // in the test would go back in time. Both times in the command are the same, so the phone's
    // clock stays right.
    player.clock = QDateTime::fromString(player.clock, Qt::ISODate).addSecs(3600).toString(Qt::ISODate);
    player.command("clock " + player.clock + " " + player.clock);
    player.wait(2);
    return true;
}

bool Neighbour::TapProducer()
{
    const QMap<QString, QString> producers { { "Desserts", "Blender" }, { "Candy", "Blender" }, { "Lamp", "Drawer" },
        { "Jewelry", "Drawer" } };
    for (const auto& chain : m_lacking)
        for (const auto& item : m_board)
            if (ChainOf(item.name()) == producers[chain] && LevelOf(item.name()) >= 4) {
                // An item named "hurry" on the screen turns the short wait into 30 seconds, which
                // spends fewer of the test's 1000 acts on a producer that rests.
                const bool rests
                    = std::any_of(m_seen.begin(), m_seen.end(), [](auto& it) { return it.name() == "hurry"; });
                Touch(At(item.middle), rests ? 30 : .4);
                return true;
            }
    return false;
}

void Neighbour::Act()
{
    Look();
    if (Learn())
        return;
    if (TouchFirst({ "UIPanel_ShowRewards/collect", "UIPanel_Jigsaw/continue", "UIPanel_Task/end", "UIPanel_Task/once",
            "UIPanel_TopPopup/close", "IntroFilm", "UI_MainMenu/start", "UI_TaskItem/serve", "UIPanel_Merge/next" }))
        return;
    // The chain stops at the first step that did something. Merging comes before tapping for new
    // goods since it can free cells, and Rest() comes before it since a tap costs energy.
    if (!Use() && !Merge() && !TouchFirst({ "UIPanel_Merge/bag/waiting" }) && !Rest() && !TapProducer())
        player.wait(.5);
}

TEST(Play, ThreeLevelsByTouchWithAPauseInTheMiddle)
{
    Neighbour neighbour;
    auto& player = neighbour.player;
    const auto playUntil = [&](const std::function<bool()>& isThere) {
        for (int touches = 0; touches < 1000 && !isThere(); ++touches)
            neighbour.Act();
        EXPECT_TRUE(isThere());
    };
    playUntil([&] { return neighbour.Level() == 2 && neighbour.Progress()["leftTaskIdList"].array().size() == 2; });
    player.wait(2);
    player.picture("play-pause");
    const QString before = neighbour.Owned();
    player.quit();
    player.start();
    EXPECT_EQ(neighbour.Owned(), before);

    playUntil([&] { return neighbour.Level() == 4; });
    player.picture("play-end");
    EXPECT_EQ(player.state()["faults"].array().size(), 0) << player.state()["faults"].write();
    player.quit();
}
