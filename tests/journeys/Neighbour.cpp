#include "tests/journeys/Neighbour.h"
#include <QDateTime>
#include <gtest/gtest.h>

Neighbour::Neighbour(int seed) : m_chance(seed) { player.command("seed " + QString::number(seed)); }

QString Neighbour::Owned()
{
    QString all;
    for (const char* key :
        { "GoalsTask", "LevelData_MergeMapConfig", "LevelStoreData_MergeMapConfig", "RewardBox_Reward" })
        all += player.ask("mmGetStringValue", { key, "" }).toQString();
    for (const char* key : { "Currency_Coins", "Currency_Gems" })
        all += player.ask("mmGetIntValue", { key, 0 }).toQString();
    return all;
}

void Neighbour::Look()
{
    m_seen.clear();
    m_board.clear();
    m_wanted.clear();
    m_highest.clear();
    m_lacking.clear();
    m_free = 56;
    QString wanted, front;
    const Json state = player.state();
    for (const auto& item : state["items"].array()) {
        const auto& rect = item["rect"];
        const auto at = [&](int i) { return rect[i].toDouble(); };
        m_seen << Seen { item["path"].toQString(), item["text"].toQString(), { at(0) + at(2) / 2, at(1) + at(3) / 2 } };
        const auto& seen = m_seen.last();
        for (const auto& part : seen.path.split('/'))
            if (((part.startsWith("UIPanel_") || part == "UI_InternalShop" || part == "UI_Panel_Daily")
                    && !seen.path.endsWith(part)) // else covered
                || part == "UI_MainMenu" || part == "IntroFilm")
                front = part;
        const bool liesOnBoard = seen.path.contains("/board/");
        m_free -= liesOnBoard;
        if (liesOnBoard && seen.name() != "box")
            m_board << seen;
        if (seen.path.contains("TaskItemNeed/")) {
            wanted = seen.name();
            m_highest[ChainOf(wanted)] = std::max(m_highest.value(ChainOf(wanted)), LevelOf(wanted));
        } else if (seen.name() == "TaskItemNeed" && !seen.text.isEmpty()) { // "0/2"
            const int have = seen.text.section('/', 0, 0).toInt(), need = seen.text.section('/', 1).toInt();
            m_wanted[wanted] += need;
            if (have < need)
                m_lacking << ChainOf(wanted);
        }
    }
    if (front != m_front)
        m_triesToLeave = 0;
    m_front = front;
}

// One of each screen, and of each thing that the guide says.
void Neighbour::KeepPicture()
{
    const QString says = player.command("lesson")["say"].toQString().section('/', -1);
    const QString name = m_front + (says.isEmpty() ? "" : "-" + says);
    if (m_front.isEmpty() || m_pictures.contains(name))
        return;
    m_pictures << name;
    player.wait(2);
    player.picture("first-" + name);
    if (!player.command("flaws")["flaws"].array().empty())
        player.wait(1); // something may still have moved
    EXPECT_EQ(player.command("flaws")["flaws"].write(), "[]") << qPrintable(name);
}

// Whatever a hand finds on the screen.
bool Neighbour::Stray()
{
    if (Below(3) || m_seen.isEmpty())
        return false;
    const auto any = [&](auto& list) { return list[Below(list.size())]; };
    const auto thing = any(m_seen);
    if (thing.name() == "leave") // the game
        return false;
    if (!m_board.isEmpty() && Below(3) == 0)
        player.refused("drag " + At(any(m_board).middle) + ' ' + At(thing.middle));
    else
        player.refused("touch " + At(thing.middle));
    player.wait(.2 + Below(10) * .2);
    return true;
}

bool Neighbour::Leave()
{
    if (QStringList { "", "UIPanel_Merge", "UI_MainMenu", "UIPanel_Loading", "IntroFilm" }.contains(m_front))
        return false;
    EXPECT_LT(m_triesToLeave++, 20) << "no way out of " << qPrintable(m_front);
    for (const char* way : { "/collect", "/continue", "/open", "/close", "/later", "/stay", "/claim", "/choose" })
        if (TouchFirst({ m_front + way }))
            return true;
    Touch("540 2140", 1); // beside it
    return true;
}

bool Neighbour::TouchFirst(const QStringList& places)
{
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
            const bool isAlone = !name.contains('_'); // a chest
            if (&one == &other || isAlone || !(isWeb || other.name() == name) || name.endsWith("_web"))
                continue;
            const auto have
                = std::count_if(m_board.begin(), m_board.end(), [&](auto& it) { return it.name() == name; });
            const auto spare = have - m_wanted.value(name);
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
    if (!lesson["goal"].isNull())
        player.command("drag " + place("touch") + " " + place("goal"));
    else if (!lesson["touch"].isNull() || !lesson["look"].isNull())
        player.touch(place(lesson["touch"].isNull() ? "look" : "touch"));
    player.wait(1);
    return true;
}

// Energy, coins, chests and, now and then, hourglasses: these stay where nothing waits.
bool Neighbour::Use()
{
    for (const auto& item : m_board)
        if (const QString chain = ChainOf(item.name()); !item.name().endsWith("_web")
            && (chain == "Energy" || chain == "Coins" || (m_free > 2 && chain.endsWith("Chest"))
                || (chain == "TimeBooster" && !Below(4)))) {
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
                const bool rests
                    = std::any_of(m_seen.begin(), m_seen.end(), [](auto& it) { return it.name() == "hurry"; });
                Touch(At(item.middle), rests ? 30 : .4);
                return true;
            }
    for (const auto& item : m_seen) // or was it put away?
        if (item.path.contains("/storage/") && producers.values().contains(ChainOf(item.name()))) {
            Touch(At(item.middle), 1);
            return true;
        }
    return false;
}

void Neighbour::Act()
{
    Look();
    KeepPicture();
    if (Stray() || Learn())
        return;
    if (TouchFirst({ "UIPanel_Task/end", "UIPanel_Task/once", "IntroFilm", "UI_MainMenu/start", "UI_MainMenu/tabs/tab2",
            "UI_TaskItem/serve", "UIPanel_Merge/next" }))
        return;
    if (!Leave() && !Use() && !Merge() && !TouchFirst({ "UIPanel_Merge/bag/waiting" }) && !Rest() && !TapProducer())
        player.wait(.5);
}

void Neighbour::Swipe()
{
    const QPointF from(20 + Below(1040), 300 + Below(1600)), to(20 + Below(1040), from.y() + Below(200) - 100);
    if (!player.refused("press " + At(from)).isEmpty())
        return;
    const int moves = 1 + Below(12), popup = Below(200);
    for (int i = 1; i <= moves; ++i) {
        player.command("move " + At(from + (to - from) * i / moves));
        if (i == popup)
            player.command("give coins,5");
        player.wait(0);
    }
    player.command("release " + At(to));
}

void Neighbour::ExpectOneQuestion()
{
    static const QStringList desks { "UIPanel_Setting", "UIPanel_CardGroup", "UIPanel_CollectCard",
        "UIPanel_JokerCardChoose" }; // where notes may lie
    const auto questions = [this] {
        QSet<QString> all;
        for (const auto& seen : m_seen)
            if (const auto way = seen.path.split('/');
                way.size() > 2 && way[0].endsWith("Popup") && !desks.contains(way[1]))
                all << way[1];
        return all;
    };
    if (questions().size() < 2) // else one may still be on its way out
        return;
    player.wait(2);
    Look();
    EXPECT_LT(questions().size(), 2) << qPrintable(questions().values().join(" and "));
}

void Neighbour::Stroll()
{
    Look();
    ExpectOneQuestion();
    if (m_front == "UIPanel_ExitGame") // a stray finger might really leave
        return void(Leave());
    switch (Below(24)) {
    case 0 ... 4:
        Swipe();
        break;
    case 5 ... 6:
        player.refused(
            Below(2) ? QString("touch UI_MainMenu/tabs/tab%1").arg(Below(5)) : "touch UI_MainMenu/left/cards");
        break;
    case 7:
        player.command("key Escape");
        break;
    case 8:
        player.command(std::array {
            "give gems,1;Candy_1,1", "tip Blender_4", "give gems,1;Joker_Card,1", "drop Season_Pack3,1" }[Below(4)]);
        break;
    case 9 ... 15:
        Stray();
        break;
    default:
        Learn() || TouchFirst({ "UIPanel_Merge/home" }) || Leave();
    }
    player.wait(Below(8) * .1);
}

void Neighbour::FindHome()
{
    for (int tries = 0; tries < 40; ++tries) {
        Look();
        if (m_front == "UI_MainMenu" && TouchFirst({ "UI_MainMenu/tabs/tab2" }) && player.sees("UI_MainMenu/start"))
            return;
        const bool isDone = tries % 3 ? Leave() || Learn() : Learn() || Leave(); // a popup may lie over a lesson
        if (isDone || TouchFirst({ "UIPanel_Merge/home" }))
            continue;
        player.refused("touch 4 1300"); // a bubble may hang over the page
        player.wait(.5);
    }
    ADD_FAILURE() << "no way home from " << qPrintable(m_front);
}
