// What went wrong, as a text: what a promise is rejected with, and what may be thrown.
#pragma once
#include <QString>
#include <stdexcept>

namespace Quelto {

class Error : public std::runtime_error {
public:
    explicit Error(const QString& message) : std::runtime_error(message.toStdString()) {}
    QString Message() const { return QString::fromUtf8(what()); }
};

}
