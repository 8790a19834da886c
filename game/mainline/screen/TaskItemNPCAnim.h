// The figure on an order's card. It comes up behind the card, breathes, smiles when the order can be served, and leaves
// when it was served.
#pragma once
#include "engine/drawing/Picture.h"
#include "engine/scene/Node.h"

enum class TaskItemNPCState { None, Enter, Idle, StartSmile, Smile, Exit };

class TaskItemNPCAnim : public Node {
    Q_OBJECT
    REF(Picture, figure)
    REF(QQuickItem, heart) // rises while the figure smiles
public:
    void Enter(const QString& picture, double delay);
    void SetSmile(bool smiles);
    void SetNPCExit() { ChangeFigureState(TaskItemNPCState::Exit); }
    TaskItemNPCState state() const { return m_state; }

    void onTick(double seconds) override;

private:
    void ChangeFigureState(TaskItemNPCState state);
    void Stand(double share);

    TaskItemNPCState m_state = TaskItemNPCState::None;
    double m_time = 0; // seconds in this state
    bool m_smiles = false;
    int lastIdleAnimRandomIndex = 0;
};
