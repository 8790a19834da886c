// Gifts may hold a "RewardBox": one of 25 boxes, if possible one with goods that the player's orders ask for. Each
// place of a chain keeps its box for as long as the chain's round lasts.
#pragma once
#include <QDateTime>
#include <QMap>
#include <QStringList>

class CycleGiftBoxes {
public:
    static const QStringList RewardBoxStr; // all 25
    static QString Choose();               // a box's name, by chance and by what the orders ask for

    explicit CycleGiftBoxes(const QString& key) : m_key(key) {}
    QString GetCurrentRewardBox(int place, const QDateTime& endOfRound);

private:
    QString DateKey() const { return m_key + "Date"; }
    void Load(const QDateTime& endOfRound);
    void Save() const;

    const QString m_key;
    QMap<QString, QString> m_boxes; // by their places in the chain
    QDateTime m_endOfRound;
};
