// A tie to an object that may die. Without an object there is nothing to break.
#pragma once
#include <QPointer>

class Bond {
public:
    explicit Bond(QObject* object = nullptr) : m_object(object), m_tied(object) {}
    bool isBroken() const { return m_tied && !m_object; }
    bool isTo(const QObject* object) const { return object && m_object == object; }
    const QObject* object() const { return m_object; }

private:
    QPointer<QObject> m_object;
    bool m_tied;
};
