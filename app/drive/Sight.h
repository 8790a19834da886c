// What a player sees: the visible items that have a name or a text, each with the path by which a command finds it.
#pragma once
#include "app/drive/DriveCommand.h"

struct SeenItem {
    QQuickItem* item;
    QStringList path; // the names of the items around it and its own, from the outside in
    QString text;
    QRectF rect;  // on the canvas
    QRectF shown; // the part of `rect` that lists and the screen's edge leave to be seen
};
QList<SeenItem> SeenItems(); // the front one last

const QQuickItem* ListAround(const QQuickItem* item); // the list that scrolls the item; null: none

DrivePlace PlaceOf(const QString& path);        // throws a DriveFault if no visible item has this path
void RequireReachable(const DrivePlace& place); // throws if another item would get the touch
