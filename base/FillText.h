#pragma once
#include <QStringList>

QString FillText(QString text, const QStringList& values); // the values take the places of {0}, {1}, …
