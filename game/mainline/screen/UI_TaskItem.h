// An open order in the strip over the board: who asks, what they want, and what they pay. Once all of it is there, one tap
// serves it. An event's board that wants one thing alone has a counter instead: UI_TaskItemEvent.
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
    REF(QQuickItem, bubble) // what the figure thinks of: something that is not there yet, in the end the money
    REF(IconRoot, wish)
    REF(UiText, t_Pay)
public:
    void onCreated() override;
    void Init(const BoardOrder& order, MergeLevelType board, int cardIndex); // their figures come one after the other
    void Introduce();                                                        // the figure says why it has come
    bool IsSpeaking() const { return speech->isVisible(); }
    QString ReturnHeadIcon() const { return BoardOrder::HeadOf(order().characterPic); }

private:
    void WriteButton();
    void ShowComplete(bool complete) override;
    void Thank() override;
};
