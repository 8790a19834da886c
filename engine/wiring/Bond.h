// Remembers an object, and tells when that object has been deleted. A Bond to no object is never broken.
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
