// A saved record whose members are all texts, {"isVip":"True","curDay":"2"}.
#pragma once
#include <QMap>
#include <QString>

namespace SavedTexts {

// False: the record is damaged, and set aside. `texts` has what can be read; the caller should save that anew.
bool Read(const QString& key, QMap<QString, QString>& texts);

}
