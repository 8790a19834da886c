// A saved record whose members are all texts, {"isVip":"True","curDay":"2"}.
#pragma once
#include <QMap>
#include <QString>

namespace SavedTexts {

// False: it is damaged, and set aside. Those that can be read are there; whoever takes them saves them anew.
bool Read(const QString& key, QMap<QString, QString>& texts);

}
