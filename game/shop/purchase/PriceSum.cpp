#include "game/shop/purchase/PriceSum.h"
#include <QRegularExpression>

namespace {
struct Price { // "4,99 €": 499, with two digits behind the comma
    QString before, after;
    int decimals;
    qint64 amount;
};
}

static std::optional<Price> read(const QString& text)
{
    static const QRegularExpression form("^([^0-9]*)([0-9].*?)([^0-9]*)$"), decimals("[.,]([0-9]{1,2})$"),
        marks("[^0-9]");
    const auto match = form.match(text);
    if (!match.hasMatch())
        return {};
    QString number = match.captured(2);
    const int behind = int(decimals.match(number).captured(1).size());
    return Price { match.captured(1), match.captured(3), behind, number.remove(marks).toLongLong() };
}

QString PriceSum::DearerThan(const QString& price, const QStringList& parts)
{
    const auto whole = read(price);
    qint64 sum = 0;
    for (const QString& text : parts) {
        const auto part = read(text);
        if (!whole || !part || part->before != whole->before || part->after != whole->after
            || part->decimals != whole->decimals)
            return {};
        sum += part->amount;
    }
    if (!whole || sum <= whole->amount)
        return {};

    QString digits = QString::number(sum), text = price; // they take the places of those that stand there
    qsizetype first = text.size();
    for (qsizetype i = text.size(); i-- > 0;)
        if (text[i].isDigit()) {
            text[i] = digits.back();
            digits.chop(1);
            first = i;
        }
    return text.insert(first, digits);
}
