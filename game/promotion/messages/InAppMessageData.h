// A message as it comes from afar. What it wants stands in its action, an address with parameters that are taken as
// they are written: "app://pack?type=free&lt=3600&rewards=gems:50". The scheme doesn't matter.
#pragma once
#include <QMap>
#include <QString>

struct InAppMessageData {
    QString id, catalog, title, body, image;
    QString action;
    QString msgTarget, msgType;           // "pack", "free"
    QMap<QString, QString> msgContent {}; // every parameter that has a value

    static InAppMessageData Parse(const QString& json); // an empty message if the text can't be read
    void SetAction(const QString& address);
};
