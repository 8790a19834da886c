// Bytes packed as gzip does it.
#pragma once
#include <QByteArray>
#include <optional>

QByteArray gzip(const QByteArray& bytes);
std::optional<QByteArray> gunzip(const QByteArray& packed, qint64 largest); // none: damaged, or longer than that
