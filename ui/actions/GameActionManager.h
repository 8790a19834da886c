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

    // For this run of the game. Null: the name or the description is taken.
    const GameAction* AddGameAction(const QString& name, const QString& description,
        const ActionSequence& steps = ActionSequence());
    void DeleteGameActionByName(const QString& name) { Delete(&GameAction::m_Name, name); }
    void DeleteGameActionByDescription(const QString& description) { Delete(&GameAction::m_Description, description); }

private:
    const GameAction* Find(QString GameAction::*field, const QString& text) const;
    void Delete(QString GameAction::*field, const QString& text);
    QList<GameAction> m_actions;
};
