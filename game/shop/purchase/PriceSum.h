// What several things cost together, where the store has told only each price in its own words: "4,99 €".
#pragma once
#include <QStringList>

namespace PriceSum {

// The sum, in the same words. Empty: it is no more than that price, or they can't be added up.
QString DearerThan(const QString& price, const QStringList& parts);

}
