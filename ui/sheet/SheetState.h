// What the widget sheet plays with: a purse and a few settings, kept as long as the program runs.
#pragma once
#include <QObject>

class SheetState : public QObject {
    Q_OBJECT
public:
    using Purse = qint64 SheetState::*;
    qint64 energy = 84, coins = 2450, gems = 136;
    QString name = "Marigold";
    bool hasEffects = true, wantsMail = false;

    void Give(Purse purse, qint64 amount);
    bool Take(Purse purse, qint64 amount); // false: there is not enough

signals:
    void purseChanged();
};
SheetState& sheetState();
