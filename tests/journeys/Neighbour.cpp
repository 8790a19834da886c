#include "tests/journeys/Neighbour.h"
#include <QCoreApplication>
#include <QDateTime>
#include <QFile>
#include <QRegularExpression>
#include <gtest/gtest.h>

namespace {
struct Items { // the game's table of items
    QMap<QString, Json> all;
    QMap<QString, QStringList> makers; // for each chain: the chains of producers that give it
    Items()
    {
        QFile file(QCoreApplication::applicationDirPath() + "/written/tables/items.json");
        EXPECT_TRUE(file.open(QIODevice::ReadOnly));
        const Json read = Json::parse(file.readAll());
        for (const Json& item : read.array()) {
            all[item["key"].toQString()] = item;
            for (const Json& chain : item["makes"].array())
                if (auto& chains = makers[chain.toQString()]; !chains.contains(item["chain"].toQString()))
                    chains << item["chain"].toQString();
        }
    }
};
}
static const Items& items()
{
    static const Items read;
    return read;
}
QString Neighbour::ChainOf(const QString& item) { return items().all[item]["chain"].toQString(); }
int Neighbour::LevelOf(const QString& item) { return int(items().all[item]["level"].toInt()); }

Neighbour::Neighbour(int seed, bool isCurious, const QStringList& options)
    : player({}, options), m_isCurious(isCurious), m_chance(seed)
{
    player.command("seed " + QString::number(seed));
}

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

std::string Neighbour::Things()
{
    static const QRegularExpression one(R"re("(\w+)"(?:,"num":(\d+))?)re");
    QMap<QString, int> things;
    for (const char* key :
        { "LevelData_MergeMapConfig", "LevelStoreData_MergeMapConfig", "RewardBox_Reward", "OwedRewards" })
        for (const auto& found : one.globalMatch(player.ask("mmGetStringValue", { key, "" }).toQString()))
            if (items().all.contains(found.captured(1)))
                things[found.captured(1)] += std::max(1, found.captured(2).toInt());
    QString all;
    for (const auto& [thing, count] : things.asKeyValueRange())
        all += QString("%1 %2\n").arg(count).arg(thing);
    return all.toStdString();
}

void Neighbour::Look()
{
    if (m_lookedAt == player.waited) // no time has passed since the last look
        return;
    m_seen.clear();
    m_board.clear();
    m_wanted.clear();
    m_highest.clear();
    m_lacking.clear();
    m_free = 56;
    QString wanted, front;
    player.send("state");
    player.send("lesson");
    const Json state = player.answer();
    m_lesson = player.answer();
    looked(state);
    m_lookedAt = player.waited;
    for (const auto& item : state["items"].array()) {
        const auto& rect = item["rect"];
        const auto at = [&](int i) { return rect[i].toDouble(); };
        m_seen << Seen { item["path"].toQString(), item["text"].toQString(), { at(0) + at(2) / 2, at(1) + at(3) / 2 } };
        const auto& seen = m_seen.last();
        for (const auto& part : seen.path.split('/'))
            if (((part.startsWith("UIPanel_") || part == "UI_InternalShop" || part == "UI_Panel_Daily")
                    && !seen.path.endsWith(part)) // nothing of a covered panel is seen but itself
                || part == "UI_MainMenu" || part == "IntroFilm" || part == "Match_InGame")
                front = part;
        if (seen.name() == "TaskItemNeed" && seen.text.isEmpty())
            wanted.clear(); // the next item that is wanted; its picture may lie beyond the edge
        const bool liesOnBoard = seen.path.contains("/board/");
        m_free -= liesOnBoard;
        if (liesOnBoard && seen.name() != "box")
            m_board << seen;
        const bool hasPlace = seen.path.contains("DailyPiece/"); // a piece that the day's event wants
        if (hasPlace || seen.path.contains("TaskItemNeed/") || seen.path.contains("TaskItemStand/")) {
            wanted = seen.name();
            m_highest[ChainOf(wanted)] = std::max(m_highest.value(ChainOf(wanted)), LevelOf(wanted));
            if (hasPlace) {
                ++m_wanted[wanted];
                m_lacking << ChainOf(wanted);
            }
        } else if (!wanted.isEmpty() && seen.name().startsWith("TaskItem") && seen.text.contains('/')) { // like "0/2"
            const int have = seen.text.section('/', 0, 0).toInt(), need = seen.text.section('/', 1).toInt();
            m_wanted[wanted] += need;
            if (have < need)
                m_lacking << ChainOf(wanted);
        }
    }
    if (front != m_front) {
        m_triesToLeave = 0;
        player.note("sees " + front);
    }
    m_front = front;
}

const Json& Neighbour::Lesson()
{
    if (m_lookedAt != player.waited)
        m_lesson = player.command("lesson");
    return m_lesson;
}

// Keeps one picture of each screen, and of each thing that the guide says.
void Neighbour::KeepPicture(const QString& page)
{
    const QString says = Lesson()["say"].toQString().section('/', -1);
    const QString name = QStringList({ pictures, m_front, page, says }).join('-').remove(QRegularExpression("-+$"));
    if (m_front.isEmpty() || m_pictures.contains(name) || player.patienceLeft < 1)
        return;
    m_pictures << name;
    player.wait(2);
    looked(player.state());
    player.picture(name);
    if (!player.command("flaws")["flaws"].array().empty())
        player.wait(1); // something may still have moved
    EXPECT_EQ(player.command("flaws")["flaws"].write(), "[]") << qPrintable(name);
}

// Touches or drags anything on the screen.
bool Neighbour::Stray()
{
    if (Below(3) || m_seen.isEmpty())
        return false;
    const auto any = [&](auto& list) { return list[Below(list.size())]; };
    const auto thing = any(m_seen);
    if (thing.name() == "leave") // this button ends the game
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
    for (const std::string_view way : { "/collect", "/continue", "/open", "/handIn", "/options", "/home", "/close",
             "/later", "/stay", "/claim", "/choose", "/leave" })
        // "handIn" may only say "Not yet".
        if ((m_triesToLeave < 5 || way != "/handIn") && TouchFirst({ m_front + way.data() }))
            return true;
    Touch("540 2140", 1); // beside the panel
    return true;
}

void Neighbour::Watch(double seconds)
{
    player.wait(.4);
    looked(player.state()); // what is said while prizes still fly
    player.wait(seconds - .4);
}

bool Neighbour::TouchFirst(const QStringList& places)
{
    const bool hasJustLooked = m_lookedAt == player.waited; // if not, something may have come
    for (const auto& place : places)
        if ((!hasJustLooked || Shows(place.section('/', -1)))
            && player.refused("touch " + place).isEmpty()) { // true: the place is there, and nothing lies over it
            Watch(2.5);
            return true;
        }
    return false;
}

bool Neighbour::Serve()
{
    if (m_front == "UIPanel_Merge")
        for (const auto& seen : m_seen)
            if (seen.path.endsWith("TaskItem/serve") && seen.middle.x() < 1060) { // not beyond the screen's edge
                player.touch(At(seen.middle));
                Watch(2.5);
                return true;
            }
    return TouchFirst({ "UI_TaskItemEvent_daily/handIn" });
}

// Merges only spare items, and no further than anybody asks for, unless the board is full.
bool Neighbour::Merge()
{
    for (const auto& one : m_board)
        for (const auto& other : m_board) {
            const QString name = one.name(), chain = ChainOf(name);
            const bool isWeb = other.name() == name + "_web";
            if (&one == &other || !(isWeb || other.name() == name) || !items().all.value(name).find("next"))
                continue;
            const auto have
                = std::count_if(m_board.begin(), m_board.end(), [&](auto& it) { return it.name() == name; });
            const auto spare = have - m_wanted.value(name);
            // This may be the chest that is being opened.
            if (items().all[name].find("open") && player.now() < m_chestOpens)
                continue;
            if (spare < (isWeb ? 1 : 2) || (m_free > 2 && LevelOf(name) >= m_highest.value(chain, 99)))
                continue;
            player.command("drag " + At(one.middle) + " " + At(other.middle));
            player.wait(.6);
            return true;
        }
    return false;
}

// Does what a running lesson asks for.
bool Neighbour::Learn()
{
    const Json lesson = Lesson();
    if (!lesson["runs"].toBool() || lesson["waits"].toBool())
        return false;
    const auto place = [&](const char* what) {
        return At({ lesson[what][size_t(0)].toDouble(), lesson[what][size_t(1)].toDouble() });
    };
    if (!lesson["goal"].isNull())
        player.command("drag " + place("touch") + " " + place("goal"));
    else if (const char* what = lesson["touch"].isNull() ? "look" : "touch";
             !lesson[what].isNull() && lesson[what][size_t(0)].toDouble() < 1080) // not on a page that is leaving
        player.touch(place(what));
    player.wait(1);
    return true;
}

// Taps energy, coins and chests, and hourglasses while something rests.
bool Neighbour::Use()
{
    for (const auto& seen : m_board) {
        const Json item = items().all.value(seen.name()); // null: in a web, or in a bubble
        const bool isChest = item["category"].toText() == "finiteContainer", takesTime = item.find("open");
        const bool isHourglass = item["chain"].toText() == "TimeBooster";
        if (!item.find("gives") && !(isChest && m_free > 0) && !(isHourglass && Shows("hurry")))
            continue;
        if (takesTime && player.now() < m_chestOpens)
            continue;
        Touch(At(seen.middle), .4);
        looked(player.state());
        if (takesTime && TouchFirst({ "UIPanel_Merge/openBox" })) // only one chest can be opened at a time
            m_chestOpens = player.now().addSecs(item["open"].toInt());
        else if (!isHourglass || !TouchFirst({ "UIPanel_Merge/booster" })) {
            const int free = m_free;
            Touch(At(seen.middle), 1);
            Look();
            if (takesTime && m_free == free) // another chest is being opened
                m_chestOpens = player.now().addSecs(600);
        }
        return true;
    }
    return false;
}

bool Neighbour::Shows(const QString& name) const
{
    return std::ranges::any_of(m_seen, [&](const Seen& seen) { return seen.name() == name; });
}

bool Neighbour::IsTired()
{
    return std::any_of(m_seen.begin(), m_seen.end(),
        [](auto& it) { return it.path.contains("TopResource/energy") && it.text == "0"; });
}

bool Neighbour::Rest()
{
    player.clock = QDateTime::fromString(player.clock, Qt::ISODate).addSecs(3600).toString(Qt::ISODate);
    player.command("clock " + player.clock + " " + player.clock);
    player.wait(2);
    return true;
}

bool Neighbour::TapProducer()
{
    QStringList makers;
    for (const auto& chain : m_lacking)
        makers << items().makers.value(chain);
    if (m_wanted.isEmpty()) // a season's board has no orders, so any producer will do
        for (const auto& item : m_board)
            makers << ChainOf(item.name());
    const auto lyingReady = [this](const QString& maker) {
        QList<Seen> ready;
        for (const auto& item : m_board)
            if (ChainOf(item.name()) == maker && items().all[item.name()].find("charges"))
                ready << item;
        return ready;
    };
    for (const auto& item : m_seen) // a producer that is needed may lie in the storage
        if (const QString maker = ChainOf(item.name());
            m_free > 0 && item.path.contains("/storage/") && makers.contains(maker) && lyingReady(maker).isEmpty()) {
            Touch(At(item.middle), 1);
            return true;
        }
    for (const auto& maker : makers)
        if (const auto ready = lyingReady(maker); !ready.isEmpty()) {
            Touch(At(ready[Below(ready.size())].middle), Shows("hurry") ? 20 : .4);
            return true;
        }
    return false;
}

bool Neighbour::Sell()
{
    const Seen* cheapest = nullptr;
    int least = 0;
    for (const auto& item : m_board)
        if (const Json& one = items().all[item.name()];
            one.find("sell") && LevelOf(item.name()) > m_highest.value(ChainOf(item.name())))
            if (const int worth = int(one["worth"].toInt()); !cheapest || worth < least) {
                cheapest = &item;
                least = worth;
            }
    if (!cheapest)
        return false;
    Touch(At(cheapest->middle), .4);
    if (!TouchFirst({ "UIPanel_Merge/sell" }))
        return false;
    TouchFirst({ "UIPanel_FixSell/sell" }); // yes, the item shall be sold
    return true;
}

bool Neighbour::Act()
{
    Look();
    KeepPicture();
    if ((m_isCurious && Stray()) || Learn()
        || TouchFirst({ "UIPanel_Task/end", "IntroFilm", "UI_MainMenu/start", "UI_MainMenu/tabs/tab2" }) || Serve()
        || TouchFirst({ "UIPanel_Merge/next" }) || Leave() || Use() || Merge()
        || (m_free > 0 && TouchFirst({ "UIPanel_Merge/bag/waiting" })))
        return true;
    if (IsTired())
        return m_isCurious && Rest();
    if ((m_free < 2 && m_front == "UIPanel_Merge" && Sell()) || TapProducer())
        return true;
    player.wait(.5);
    return true;
}

void Neighbour::Play(double minutes)
{
    for (const double end = player.waited + 60 * minutes; player.waited < end && Act();)
        player.wait(.4); // a hand needs its time
}

bool Neighbour::FollowDots()
{
    static const QStringList gifts { "open", "free", "collectFree", "mail" };
    for (const auto& seen : m_seen) {
        const bool isForSale = seen.name().startsWith("buy") && purchases > 0;
        const bool isOnStall = seen.path.contains("UIPanel_HomeStall/shelves/");
        const bool calls = seen.text == "!" || isForSale || isOnStall || gifts.contains(seen.name());
        const QString one = seen.path + (isOnStall ? "" : At(seen.middle));
        if (!calls || seen.path.contains("/tabs/") || seen.path.contains("TopResource") || !seen.path.contains(m_front)
            || m_followed.contains(one))
            continue;
        m_followed << one;
        purchases -= isForSale;
        player.note("follows " + seen.path);
        if (player.refused("touch " + At(seen.middle)).isEmpty()) {
            Watch(2);
            return true;
        }
    }
    return false;
}

void Neighbour::SeeThrough()
{
    for (Look(); m_front != "UI_MainMenu"; Look()) {
        if (testing::Test::HasFailure() || m_front == "UIPanel_Merge")
            return;
        KeepPicture();
        Learn() || FollowDots() || Leave();
        player.wait(.5);
    }
}

bool Neighbour::IsHome()
{
    Look();
    return std::ranges::any_of(m_seen, [](auto& seen) { return seen.path.endsWith("UI_MainMenu/start"); });
}

QStringList Neighbour::ComeHome()
{
    QStringList came;
    QString last;
    for (double quiet = 0; quiet < 5 && !testing::Test::HasFailure(); player.wait(.5)) {
        Look();
        const QString lesson = Lesson()["say"].toQString().section('/', -1);
        const QString now = lesson.isEmpty() ? m_front : lesson;
        if (now == "UI_MainMenu")
            quiet += .5;
        else
            quiet = 0;
        if (now != std::exchange(last, now))
            came << now;
        KeepPicture();
        Learn() || Leave() || TouchFirst({ "IntroFilm", "UIPanel_Merge/home" });
    }
    return came;
}

void Neighbour::GoToFair()
{
    FindHome();
    TouchFirst({ "UI_MainMenu/tabs/tab4" }) && TouchFirst({ "DailyGoItem/enter" });
}

void Neighbour::LookAround()
{
    m_followed.clear();
    for (const char* page : { "tab0", "tab1", "tab3", "tab4", "tab2" }) {
        if (!TouchFirst({ QString("UI_MainMenu/tabs/") + page }))
            continue;
        for (int i = 0; i < 12 && (SeeThrough(), KeepPicture(page), FollowDots()); ++i) {}
    }
    QStringList buttons { "TopResource/settings", "TopResource/level" };
    for (const auto& seen : m_seen)
        if (const auto way = seen.path.split('/'); way.size() == 4 && QStringList { "left", "right" }.contains(way[2]))
            buttons << seen.path;
    buttons.removeDuplicates();
    for (const auto& button : buttons)
        if (TouchFirst({ button }))
            SeeThrough();
    FindHome();
}

void Neighbour::ReadAlbum()
{
    const auto opens = [this](const QString& place, const QString& page = {}) {
        const bool isThere = TouchFirst({ place });
        Look();
        KeepPicture(page);
        return isThere;
    };
    FindHome();
    for (const char* place : { "guide", "shop" })
        if (opens("UI_MainMenu/left/cards") && opens(QString("UIPanel_CardGroup/") + place))
            FindHome();
    if (!opens("UI_MainMenu/left/cards") || !opens("UIPanel_CardGroup/Season1_Town"))
        return;
    int page = 0;
    do {
        static const QRegularExpression card(R"(/Season1_[A-Za-z]+_\d$)");
        QList<Seen> cards, spare;
        for (const auto& seen : m_seen)
            if (seen.path.contains(card))
                (seen.text.startsWith('+') ? spare : cards) << seen;
        const auto& inviting = spare.isEmpty() ? cards : spare;
        if (!inviting.isEmpty() && opens(At(inviting[Below(inviting.size())].middle)))
            TouchFirst({ "UIPanel_CardTip/exchange" });
        for (Look(); m_front != "UIPanel_CollectCard" && Leave(); Look()) {}
    } while (++page < 6 && opens("UIPanel_CollectCard/next", QString::number(page)));
    EXPECT_EQ(page, 6) << "pages";
    FindHome();
}

bool Neighbour::HasSeen(const QString& panel) const
{
    return std::ranges::any_of(m_pictures, [&](const QString& picture) { return picture.contains(panel); });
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
    static const QStringList desks { "UIPanel_Setting", "UIPanel_BattlePass", "UIPanel_CardGroup",
        "UIPanel_CollectCard", "UIPanel_JokerCardChoose", "UIPanel_Match_Jigsaw" }; // panels over which another may lie
    const auto questions = [this] {
        QSet<QString> all;
        for (const auto& seen : m_seen)
            if (const auto way = seen.path.split('/');
                way.size() > 2 && way[0].endsWith("Popup") && !desks.contains(way[1]))
                all << way[1];
        return all;
    };
    if (questions().size() < 2) // looks again below: one of two may still be on its way out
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
