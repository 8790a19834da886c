// The one font family of the game. Languages whose letters the usual one lacks get another, whole, never a mix.
#pragma once
#include <QObject>

class Fonts : public QObject {
    Q_OBJECT
    Q_PROPERTY(QString family READ family NOTIFY changed)
public:
    Fonts(); // loads what the catalogue has in fonts/
    QString family() const { return m_family; }
    void setLanguage(const QString& code); // "en", "tr", "ja", "zh-CN"; re-open the panels afterwards

signals:
    void changed();

private:
    QString m_family;
};
Fonts& fonts();
