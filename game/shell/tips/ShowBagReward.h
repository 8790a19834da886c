// The bubble that tells what is in a bag.
#pragma once
#include "game/items/MergeRewardItem.h"
#include "game/shell/tips/InfoBubble.h"
#include <QVariantList>

class ShowBagReward : public InfoBubble {
    Q_OBJECT
    Q_PROPERTY(QVariantList infoItems MEMBER m_infoItems NOTIFY filled) // maps of "icon", "count", "name", "color"
public:
    void SetReward(const QString& bag);
    void SetReward(const Rewards& rewards);

signals:
    void filled();

private:
    void Add(const QString& name, const QString& count);
    QVariantList m_infoItems;
};
