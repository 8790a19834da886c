// Reads the values in a damaged file of a Store. SQLite gives up at the first bad page; this takes every page by
// itself, with those of the log, and loses only the records that are damaged themselves.
#pragma once
#include <QByteArray>
#include <QMap>
#include <QString>

struct Salvaged {
    QMap<std::pair<QString, QString>, QByteArray> values; // by collection and key; a long one may be there in part
    int damaged = 0;                                      // records, as far as it can be told
};
Salvaged salvage(const QString& file);
