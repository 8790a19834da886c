#include "sdk/bridge/Preferences.h"
#include <QDataStream>
#include <stdexcept>

namespace Quelto {
void Preferences::UseFile(const QString& file)
{
    m_store.reset();
    m_file = file;
}

Store& Preferences::GetStore() { return m_store ? *m_store : m_store.emplace(m_file); }

void Preferences::Set(const QString& key, const QVariant& value)
{
    QByteArray bytes;
    QDataStream stream(&bytes, QIODevice::WriteOnly);
    stream.setVersion(QDataStream::Qt_6_0);
    stream << value;
    GetStore().set(key, bytes);
}

QVariant Preferences::Find(const QString& key)
{
    const auto bytes = GetStore().get(key);
    if (!bytes)
        return {};
    QDataStream stream(*bytes);
    stream.setVersion(QDataStream::Qt_6_0);
    QVariant value;
    stream >> value;
    return value;
}

qint64 Preferences::GetLong(const QString& key, qint64 fallback)
{
    bool isNumber = false;
    const qint64 value = GetString(key, QString::number(fallback)).toLongLong(&isNumber);
    if (!isNumber)
        throw std::invalid_argument("a saved text is no whole number");
    return value;
}

bool Preferences::GetBool(const QString& key, bool fallback)
{
    const QString text = GetString(key, fallback ? "True" : "False").trimmed();
    const bool isTrue = text.compare("True", Qt::CaseInsensitive) == 0;
    if (!isTrue && text.compare("False", Qt::CaseInsensitive) != 0)
        throw std::invalid_argument("a saved text is neither True nor False");
    return isTrue;
}
}
