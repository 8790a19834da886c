/*
 * Checks that saved balances, the program's reports and the numbers on screen agree. Each look
 * keeps the screen's numbers for a while, reads the reports written since the look before, and
 * joins them into changes that wait until a screen has shown them. Then it asks for the balances,
 * which must have moved by just what was reported. Energy gets some leeway, as it grows by itself
 * and is spent on taps.
 */
#include "tests/journeys/Wallet.h"
#include <QFile>
#include <QRegularExpression>
#include <gtest/gtest.h>

static constexpr int apart = 500; // ms; gains that come faster after each other belong together

static int atFirst(std::string_view currency) { return currency == "Needle" ? 0 : 100; }

int Wallet::Saved(const char* currency) const
{
    return m_player.ask("mmGetIntValue", { std::string("Currency_") + currency, atFirst(currency) })
        .toQString()
        .toInt();
}

static QSet<int> numbersOn(const Json& state)
{
    // Takes "1,250" as 1250, but nothing from "3/5" or "12h". The digits in both lookarounds keep
    // a piece of such a number, like the 1 of "12h", from matching.
    static const QRegularExpression amount(R"((?<![/\d])\d+(?:[.,\s]\d{3})*(?![/\dhms]))"), gap(R"(\D)");
    QSet<int> numbers { 1 };   // 1: a picture without a number stands for one
    QMap<QString, int> flying; // few pieces fly one by one, so their count is the amount
    for (const auto& item : state["items"].array())
        if (const QString path = item["path"].toQString(); path.startsWith("Top/"))
            numbers << ++flying[path];
        else if (!path.startsWith("TopResource"))
            for (const auto& found : amount.globalMatch(item["text"].toQString()))
                numbers << found.captured().remove(gap).toInt();
    return numbers;
}

void Wallet::Look(const Json& state)
{
    m_said << numbersOn(state);
    if (m_said.size() > 6)
        m_said.removeFirst();
    QMap<QString, int> told;
    if (QFile reports(m_player.file("reports.log")); reports.open(QIODevice::ReadOnly)) {
        while (!reports.atEnd())
            Hear(Json::parse(reports.readLine()), told);
        reports.remove(); // each report is read once
    }
    const QDateTime time = m_player.now();
    std::erase_if(m_changes, [&](Change& change) {
        // Every set of numbers holds 1, so a part of 1 proves nothing and the whole is needed:
        // three times 1 needs a 3, while 5 and 10 need a 15, or both on one screen.
        const auto says = [&](const QSet<int>& numbers) { // either the whole amount is shown, or its parts, bit by bit
            return numbers.contains(change.amount) || (!change.parts.contains(1) && numbers.contains(change.parts));
        };
        change.isSaid |= std::ranges::any_of(m_said, says);
        const bool isWhole = change.at.msecsTo(time) >= apart, // sooner, more of it may still fly
            isLate = ++change.looks > 12;                      // 12 looks, as a chapter's end takes long
        EXPECT_TRUE(change.isSaid || !isLate)
            << change.amount << " " << qPrintable(change.what) << ", and no screen said so";
        // A late change is dropped as well, so it fails only once, on its 13th look.
        return isLate || (change.isSaid && isWhole);
    });
    // 200: the most with the month's pass.
    m_grown = std::clamp(m_grown + (m_seen.isValid() ? m_seen.secsTo(time) / 120. : 1), 0., 200.);
    // Set only after the line above, which grants one energy for every 120 seconds since the look
    // before: ten minutes add 5.
    m_seen = time;
    static constexpr auto currencies = { "Coins", "Gems", "Energy", "Needle" };
    // All four questions go out before the first answer is read, so both loops must keep the same
    // order.
    for (const char* currency : currencies)
        m_player.send(QString("ask mmGetIntValue [\"Currency_%1\", %2]").arg(currency).arg(atFirst(currency)));
    for (const char* currency : currencies) {
        // With 100 before, 130 now and 30 told, 0 is left. The first look knows no earlier balance
        // and takes the present one.
        const int now = m_player.answer()["answer"].toQString().toInt(),
                  untold = now - m_owned.value(currency, now) - told[currency];
        // Taps on the board cost energy, and no screen says so.
        const bool isEnergy = currency == std::string_view("Energy");
        EXPECT_LE(untold, isEnergy ? m_grown + 2 : 0) << currency;
        EXPECT_GE(untold, isEnergy ? -4 : 0) << currency;
        m_owned[currency] = now;
        // Growth that has arrived uses up its allowance, so it can't excuse a second gain.
        if (isEnergy && untold > 0)
            m_grown -= untold;
        if (isEnergy && untold < 0)
            energySpent -= untold;
    }
}

QStringList Wallet::WrongCounters()
{
    static const QRegularExpression gap(R"(\D)");
    QStringList wrong;
    const Json state = m_player.state();
    for (const auto& item : state["items"].array())
        for (const char* currency : { "Coins", "Gems", "Energy" }) {
            const QString text = item["text"].toQString();
            const bool isWhole
                = !text.isEmpty() && text.back().isDigit() && !text.contains(':'); // not endless, nor short like "10k"
            if (item["path"].toQString() == "TopResource/" + QString(currency).toLower() && isWhole
                && QString(text).remove(gap).toInt() != Saved(currency))
                wrong << text + " for " + QString::number(Saved(currency)) + ' ' + currency;
        }
    return wrong;
}

void Wallet::ExpectCounters()
{
    if (!WrongCounters().isEmpty())
        m_player.wait(1); // energy may just have grown, and its counter still turn
    EXPECT_EQ(WrongCounters().join(", ").toStdString(), "");
}

Money Wallet::All()
{
    Money all = moneyIn(m_player.ask("mmGetStringValue", { "OwedRewards", "" }).toQString());
    all.cards = 0;
    all.add({ Saved("Coins"), Saved("Gems") });
    return all;
}

void Wallet::Restart()
{
    // Still compares balances with reports and empties the log. Only the demand for a number on
    // the screen is dropped.
    Look({});
    m_changes.clear();
}

void Wallet::Hear(const Json& report, QMap<QString, int>& told)
{
    const bool isPrice = report["kind"].toText() == "spendVirtualCurrency";
    if (!isPrice && report["kind"].toText() != "earnVirtualCurrency")
        return;
    const auto& values = report["values"];
    const QString currency = values["label"].toQString(), reason = values["itemid"].toQString();
    if (isPrice && currency == "Energy") // told only once a level, as a sum
        return;
    const int amount = int(values["value"].toInt());
    told[currency] += isPrice ? -amount : amount;
    const auto at = QDateTime::fromString(report["time"].toQString(), Qt::ISODateWithMs);
    const QString what = currency + (isPrice ? " spent on " : " for ") + reason;
    // Measured from the latest part, so gains at 0, 400 and 800 ms make one change.
    const auto isPart = [&](const Change& change) { return change.what == what && change.at.msecsTo(at) < apart; };
    auto change = std::ranges::find_if(m_changes, isPart);
    if (change == m_changes.end())
        change = m_changes.insert(change, { what, 0, 0 });
    change->amount += amount;
    // This is a set: twice 10 gives the amount 20, but the single part 10.
    change->parts << amount;
    change->at = at;
    // The amount has grown, so the screens must be searched again for the new one.
    change->isSaid = false;
}
