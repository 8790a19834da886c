#include "base/FillText.h"

QString FillText(QString text, const QStringList& values)
{
    for (qsizetype at = text.indexOf('{'); at >= 0; at = text.indexOf('{', at)) {
        const qsizetype end = text.indexOf('}', at);
        bool isPlace = false;
        const uint which = end < 0 ? 0 : QStringView(text).mid(at + 1, end - at - 1).toUInt(&isPlace);
        const QString value = isPlace ? values.value(which) : "{";
        text.replace(at, isPlace ? end + 1 - at : 1, value);
        at += value.size(); // a "{0}" in a player's name stays as it is
    }
    return text;
}
