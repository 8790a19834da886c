#include "tests/journeys/EventBook.h"
#include <QFile>
#include <QRegularExpression>
#include <gtest/gtest.h>

void PrintTo(const Money& money, std::ostream* to) { *to << money.coins << " coins, " << money.gems << " gems"; }

Money moneyIn(const QString& text)
{
    static const QRegularExpression one(
        R"(\b(coins|gems)(?:,|","num":)(\d+))", QRegularExpression::CaseInsensitiveOption);
    Money money;
    for (const auto& found : one.globalMatch(text))
        (found.captured(1).toLower() == "coins" ? money.coins : money.gems) += found.captured(2).toInt();
    return money;
}
Money moneyIn(const Json& row) { return moneyIn(QString::fromStdString(row.write())); }

static Json::Array listIn(const Json& text) { return Json::parse(text.toText()).array(); }

static constexpr auto chains = { "activity_cyclegift2", "activity_cyclegift3", "activity_cyclegift4" };

void EventBook::Open(const QString& settings)
{
    QFile file(settings);
    ASSERT_TRUE(file.open(QFile::ReadWrite));
    remote = Json::parse(file.readAll(), nullptr, true)["remoteConfig"];
    for (const char* chain : chains) {
        Json::Array gifts;
        for (int round = 0; round < 5; ++round)
            std::ranges::copy(remote[chain]["packages"].array(), std::back_inserter(gifts));
        remote.set(chain, Json::Object { { "start", "2026-03-01" }, { "end", "2026-03-08" }, { "packages", gifts } });
    }
    file.resize(0);
    file.write(QByteArray::fromStdString(Json(Json::Object { { "remoteConfig", remote } }).write()));
}

static Money ofTailor(const Json& week)
{
    static constexpr Money free[] { {}, {}, { 100, 0 }, {}, { 0, 10 }, {}, {} };
    static constexpr int velvet[] { 0, 10, 15, 20, 30, 40, 50 }; // gems
    Money money;
    for (const Json& day : listIn(week["curClaim_Free"]))
        money.add(free[day.toInt() - 1]);
    for (const Json& day : listIn(week["curClaim_Vip"]))
        money.gems += velvet[day.toInt() - 1];
    return money;
}

Money EventBook::Paid(const Saved& saved)
{
    NoteGoals(saved("SaveKey_DailyTaskData"));
    Money all = ofTailor(Json::parse(saved("saveKey_SignInData").toUtf8()));
    for (const auto& [day, money] : days)
        all.add(money);
    all.add(OfBoards(saved));
    for (const char* chain : chains)
        all.add(OfChain(chain, saved));

    bool isVip = false;
    const Json purchases = Json::parse(saved("billings_purchase_token").toUtf8());
    for (const auto& [token, bought] : purchases.object()) {
        const Json pack = Json::parse(bought["payload"].toText());
        all.add(moneyIn(pack["rewarditems"]));
        if (pack["saveid"].toText() == "SignInVipBuy" && std::exchange(isVip, true))
            all.add(moneyIn(pack["lateritems"])); // what was paid for twice comes at once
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
}

Money EventBook::OfBoards(const Saved& saved) // what was reached is paid the next day, if it wasn't handed in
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
