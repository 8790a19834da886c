#include "ui/actions/GameActionManager.h"
#include "engine/data/Catalogue.h"
#include "engine/wiring/Single.h"

GameActionManager& GameActionManager::Instance() { return single<GameActionManager>(); }

GameActionManager::GameActionManager()
{
    const Json actions = Json::parse(catalogue().read("settings/GameActions.json"), nullptr, true);
    for (const Json& action : actions.array()) {
        const QString name = action["m_Name"].toQString(), description = action["m_Description"].toQString();
        if (GetActionByName(name))
            qWarning("GameAction name used twice:%s", qPrintable(name));
        if (GetActionByDescription(description))
            qWarning("GameAction description used twice:%s", qPrintable(description));
        m_actions << GameAction { name, description, ActionSequence(action["m_Action"]) };
    }
}

const GameAction* GameActionManager::Find(QString GameAction::*field, const QString& text) const
{
    const auto isIt = [&](const GameAction& action) { return action.*field == text; };
    const auto found = std::find_if(m_actions.begin(), m_actions.end(), isIt);
    return found == m_actions.end() ? nullptr : &*found;
}

const GameAction* GameActionManager::GetActionByName(const QString& name) const
{
    return Find(&GameAction::m_Name, name);
}

const GameAction* GameActionManager::GetActionByDescription(const QString& description) const
{
    return Find(&GameAction::m_Description, description);
}

QStringList GameActionManager::GetAllActionsDescription() const
{
    QStringList all;
    for (const auto& action : m_actions)
        all << action.m_Description;
    all.removeDuplicates();
    return all;
}

const GameAction* GameActionManager::AddGameAction(
    const QString& name, const QString& description, const ActionSequence& steps)
{
    if (GetActionByName(name) || GetActionByDescription(description))
        return nullptr;
    return &m_actions.emplaceBack(GameAction { name, description, steps });
}

void GameActionManager::Delete(QString GameAction::*field, const QString& text)
{
    if (const auto* found = Find(field, text))
        m_actions.removeAt(found - m_actions.constData());
}
