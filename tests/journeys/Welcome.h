// What may open by itself when a player is back at the menu: one lesson or a few popups, each when it is due.
#pragma once
#include <QDate>
#include <QMap>
#include <QStringList>

class Welcome {
public:
    void Begin() { m_inRun.clear(); } // the game has started
    void Expect(QStringList came, int level, QDate today);

private:
    QSet<QString> m_inRun;
    QMap<QString, QDate> m_last;
};
