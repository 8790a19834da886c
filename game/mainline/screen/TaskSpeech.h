// What somebody at an order says, over his neighbours. Whoever speaks next interrupts him.
#pragma once
#include "engine/Node.h"
#include "ui/widgets/words/UiText.h"

class TaskSpeech : public Node {
    Q_OBJECT
    REF(UiText, t_Speech)
    Q_PROPERTY(bool isLeft MEMBER m_isLeft NOTIFY turned) // of the speaker: on the other side it would leave the screen
public:
    void Say(const QString& words, double seconds);
    void Hush();
    void onTick(double) override;

signals:
    void turned();

private:
    bool m_isLeft = false;
};
