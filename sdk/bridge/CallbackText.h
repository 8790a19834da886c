// The text of a callback and its fields, counted from 1 as the phone's side describes them. Reading a field that is
// missing or no number ends the callback: one log line, and nobody is told. The line never quotes the text, which may
// hold a purchase token.
#pragma once
#include <QStringList>
#include <stdexcept>

namespace Quelto {
class CallbackText {
public:
    explicit CallbackText(const QString& whole, QChar separator = '|') : whole(whole), m_fields(whole.split(separator))
    {
    }

    const QString& whole;
    int size() const { return m_fields.size(); } // an empty text has one field, and that is empty
    const QString& field(int n) const
    {
        if (n > m_fields.size())
            throw std::runtime_error("field " + std::to_string(n) + " is missing");
        return m_fields[n - 1];
    }
    int number(int n) const { return Checked(&QString::toInt, n); }
    qint64 longNumber(int n) const { return Checked(&QString::toLongLong, n); }
    int numberOrZero(int n) const { return field(n).toInt(); }

private:
    template <class T> T Checked(T (QString::*read)(bool*, int) const, int n) const
    {
        bool isNumber = false;
        const T value = (field(n).*read)(&isNumber, 10);
        if (!isNumber)
            throw std::runtime_error("field " + std::to_string(n) + " is no whole number");
        return value;
    }
    const QStringList m_fields;
};
}
