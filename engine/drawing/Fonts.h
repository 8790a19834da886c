// The one font family of the game. Languages whose letters the usual one lacks get another, whole, never a mix. What no
// family of ours has (Chinese, Japanese, Korean, emoji) comes from the system, drawn as the language's readers expect.
#pragma once
#include <QFont>
#include <QObject>

class Fonts : public QObject {
    Q_OBJECT
    Q_PROPERTY(QString family READ family NOTIFY changed)
public:
    Fonts();
    QString family() const { return m_family; }
    QFont font(double px, int weight) const;            // a weight looks the same in every family
    void setLanguage(const QString& code);              // "en", "tr", "ja", "zh-CN"; what is on the screen follows
    QString key() const { return m_family + m_region; } // the same text looks different under another key

signals:
    void changed();

private:
    QString m_family = "Fredoka", m_region = "SC";
};
Fonts& fonts();
