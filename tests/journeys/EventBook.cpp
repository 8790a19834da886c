#include "tests/journeys/EventBook.h"
#include "native/services/RemoteValues.h"
#include <QFile>
#include <QRegularExpression>
#include <gtest/gtest.h>

void PrintTo(const Money& money, std::ostream* to)
{
    *to << money.coins << " coins, " << money.gems << " gems, " << money.cards << " cards";
}

Money moneyIn(const QString& text)
{
    static const QRegularExpression one(
        R"(\b(coins|gems)(?:,|","num":)(\d+))", QRegularExpression::CaseInsensitiveOption);
    Money money;
    for (const auto& found : one.globalMatch(text))
        (found.captured(1).toLower() == "coins" ? money.coins : money.gems) += found.captured(2).toInt();
    static const QRegularExpression cards(R"re((Season_Pack(\d)|Joker_\w+)(?:(?:,|","num":)(\d+))?)re");
    static constexpr int inPack[] { 1, 1, 2, 3, 3, 4 }; // cards by the pack's number; 0: a joker
    for (const auto& found : cards.globalMatch(text))
        money.cards += inPack[found.captured(2).toInt()] * std::max(1, found.captured(3).toInt());
    return money;
}
Money moneyIn(const Json& row) { return moneyIn(QString::fromStdString(row.write())); }

static Json::Array listIn(const Json& text) { return Json::parse(text.toText()).array(); }

static constexpr auto chains = { "activity_cyclegift2", "activity_cyclegift3", "activity_cyclegift4" };

void EventBook::Open(const QString& settings)
{
    remote = remoteValues();
    for (const char* chain : chains) {
        Json::Array gifts;
        for (int round = 0; round < 5; ++round)
            std::ranges::copy(remote[chain]["packages"].array(), std::back_inserter(gifts));
        remote.set(chain, Json::Object { { "start", "2026-03-01" }, { "end", "2026-03-08" }, { "packages", gifts } });
    }
    remote.set("collectCard", Json::parse(R"([{ "season": "Season1", "startTime": "2026-02-23T00:00:00Z",
        "jokerCardLastTime": 8640000 }])"));
    Json::Array offers;
    for (const char* card : { "Season_Pack1", "Joker_Card", "Joker_GoldenCard" })
        offers.push_back(Json::Object { { "id", QString::number(offers.size() + 1) }, { "cost", 10 },
            { "reward", QString("%1,1;gems,1").arg(card) } });
    remote.set("collectCardShop", std::move(offers));
    QFile file(settings);
    ASSERT_TRUE(file.open(QFile::WriteOnly));
    file.write(QByteArray::fromStdString(Json(Json::Object { { "remoteConfig", remote } }).write()));
}

static Money ofTailor(const Json& week)
{
    static constexpr Money free[] { {}, { 0, 0, 1 }, { 0, 0, 2 }, {}, { 0, 10 }, { 0, 0, 3 }, {} };
    static constexpr Money velvet[] { {}, { 0, 10 }, { 0, 15, 2 }, { 0, 20 }, { 0, 30, 3 }, { 0, 40 }, { 0, 50 } };
    Money money;
    for (const Json& day : listIn(week["curClaim_Free"]))
        money.add(free[day.toInt() - 1]);
    for (const Json& day : listIn(week["curClaim_Vip"]))
        money.add(velvet[day.toInt() - 1]);
    return money;
}

Money EventBook::Paid(const Saved& saved)
{
    NoteGoals(saved("SaveKey_DailyTaskData"));
    Money all = ofTailor(Json::parse(saved("saveKey_SignInData").toUtf8()));
    for (const auto& [day, money] : days)
        all.add(money);
    all.add(kept);
    all.add(stillKept, -1);
    all.add(OfBoards(saved));
    NoteAlbum(Json::parse(saved("SaveKey_CollectCard").toUtf8()));
    all.add(ofAlbum);
    for (const char* chain : chains)
        all.add(OfChain(chain, saved));

    bool isVip = false;
    const Json purchases = Json::parse(saved("billings_purchase_token").toUtf8());
    for (const auto& [token, bought] : purchases.object()) {
        const Json pack = Json::parse(bought["payload"].toText());
        all.add(moneyIn(pack["rewarditems"]));
        if (pack["saveid"].toText() == "SignInVipBuy" && std::exchange(isVip, true))
            all.add(moneyIn(pack["lateritems"])); // a second purchase pays all its prizes at once
    }
    return all;
}

void EventBook::NoteGoals(const QString& saved)
{
    const Json done = Json::parse(saved.toUtf8());
    const auto note = [&](const char* since, const Json& rows, const char* name, const char* list) {
        Money& money = days[done[since].toQString() + list] = {};
        for (const Json& row : rows.array())
            for (const Json& one : listIn(done[list]))
                if (row[name] == one)
                    money.add(moneyIn(row));
    };
    note("dailyTime", remote["daily_goals_" + done["dailyOpenID"].toText()]["Goals"], "GoalID", "claimDaily");
    note("weekTime", remote["daily_goals_week"]["week"][done["weekOpenID"].toText()], "Score", "claimWeek");

    const Money left = moneyIn(done["left"]);
    if (const QString today = done["dailyTime"].toQString(); std::exchange(day, today) != today) {
        kept.add(left);
        kept.add(stillKept, -1);
    }
    stillKept = left;
}

void EventBook::NoteAlbum(const Json& record)
{
    const Json before = std::exchange(album, record);
    const auto isPaid = [](const Json& record, const std::string& page) {
        return page == "final" ? record["claimFinal"].toBool()
                               : Json::parse(record["claimProgress"].toText())[page].toBool();
    };
    for (const auto& [page, prizes] : remote["collectCardReward"].object())
        if (isPaid(album, page) && !isPaid(before, page)) {
            ofAlbum.add(moneyIn(prizes));
            ++pages;
        }
    const int spent = int(before["score"].toInt() - album["score"].toInt()) / 10;
    ofAlbum.add({ 0, spent, spent });
}

Money EventBook::OfBoards(const Saved& saved) // a reached aim is paid the next day, if it wasn't handed in
{
    const Json event = Json::parse(saved("Save_Key_DailyActiveSystem").toUtf8());
    const auto today = event["Daily_Type"].toInt(), yesterday = event["LastDailyType"].toInt();
    if (event["IsGetTarget"].toBool())
        reached[today] = moneyIn(event["ItemRewardList"]);
    const bool isOwed = saved("Save_Key_DailyGuaranteeRewardsPop") == "1";
    Money money;
    for (const auto& [board, gifts] : reached)
        if (board == today ? event["IsComplete"].toBool() : board != yesterday || !isOwed)
            money.add(gifts);
    return money;
}

Money EventBook::OfChain(const QString& chain, const Saved& saved) const
{
    const int next = saved(chain.endsWith('2') ? "CycleGift2_Index" : "CycleGift_Vorl2_Index" + chain).toInt();
    const Json& gifts = remote[chain.toStdString()]["packages"];
    Money money;
    for (int i = 0; i < next; ++i)
        if (gifts[i]["type"].toText() != "pay") {
            money.add(moneyIn(gifts[i]));
            money.gems -= int(gifts[i]["cost"].toInt());
        }
    return money;
}
