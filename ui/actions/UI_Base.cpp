#include "ui/actions/UI_Base.h"
#include "ui/actions/GameActionManager.h"

REGISTER(UI_Base)

static void collect(QQuickItem* item, QList<UI_Base*>& found)
{
    found << item->findChildren<UI_Base*>(Qt::FindDirectChildrenOnly);
    for (auto* child : item->childItems())
        collect(child, found);
}

QList<UI_Base*> UI_Base::In(QQuickItem* root)
{
    QList<UI_Base*> found;
    collect(root, found);
    return found;
}

void UI_Base::ResetToInitPosition() { ActionSequence::Reset(item()); }

double UI_Base::RunAction(QString UI_Base::*description, bool recursionChildren)
{
    if (recursionChildren) {
        for (auto* element : In(item()))
            element->RunAction(description, false);
        return 0;
    }
    const auto* action = GameActionManager::Instance().GetActionByDescription(this->*description);
    const bool moves = action && !action->m_Action.isEmpty();
    if (m_play)
        m_play->kill(moves); // true: jumps to the motion's end, where the next one starts
    if (!moves)
        return 0;
    ResetToInitPosition();
    m_play = action->m_Action.Run(item());
    return m_play->length();
}
