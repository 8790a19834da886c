// An open order in the strip above the board: who asks, what they want, and what they pay. When all of it is there, one
// tap serves the order. An event that wants one thing has a counter instead: UI_TaskItemEvent.
#pragma once
#include "engine/scene/Touch.h"
#include "game/mainline/screen/OrderCard.h"
#include "game/mainline/screen/TaskReward.h"
#include "ui/widgets/layout/IconRoot.h"
#include "ui/widgets/words/UiText.h"

class UI_TaskItem : public OrderCard {
    Q_OBJECT
    REF(TouchItem, btn_OpenTask)
    REF(TaskReward, reward)
    REF(QQuickItem, bubble) // what the figure thinks of: an item that it still lacks or, when all is there, the pay
    REF(IconRoot, wish)
    REF(UiText, t_Pay)
public:
    void onCreated() override;
    void Init(const BoardOrder& order, MergeLevelType board, int cardIndex); // the first card's figure comes first
    void Introduce();                                                        // the figure says why it has come
    bool IsSpeaking() const { return speech->isVisible(); }
    QString ReturnHeadIcon() const { return BoardOrder::HeadOf(order().characterPic); }

private:
    void WriteButton();
    void ShowComplete(bool complete) override;
    void Thank() override;
};
