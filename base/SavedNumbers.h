// A saved list of whole numbers, "[20,60]". A damaged list is set aside, and gives those numbers that can be read.
#pragma once
#include <QList>
#include <QString>

namespace SavedNumbers {

QList<int> Get(const QString& key);
void Set(const QString& key, const QList<int>& numbers);

}
