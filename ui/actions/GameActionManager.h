// The motions of content/settings/GameActions.json, by name and by description.
#pragma once
#include "ui/actions/ActionSequence.h"
#include <QStringList>

struct GameAction {
    QString m_Name, m_Description;
    ActionSequence m_Action;
};

class GameActionManager {
public:
    static GameActionManager& Instance();
    GameActionManager();

    const GameAction* GetActionByName(const QString& name) const; // null: there is none
    const GameAction* GetActionByDescription(const QString& description) const;
    QStringList GetAllActionsDescription() const;

private:
    const GameAction* Find(QString GameAction::*field, const QString& text) const;
    QList<GameAction> m_actions;
};
