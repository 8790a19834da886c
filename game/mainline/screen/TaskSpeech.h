// What somebody at an order says, over his neighbours. Whoever speaks next interrupts him.
#pragma once
#include "engine/scene/Node.h"
#include "ui/widgets/words/UiText.h"

class TaskSpeech : public Node {
    Q_OBJECT
    REF(UiText, t_Speech)
    Q_PROPERTY(bool isLeft MEMBER m_isLeft NOTIFY turned) // of the speaker: there is more room than on the other side
    Q_PROPERTY(double room MEMBER m_room NOTIFY turned)   // for the words
public:
    void Say(const QString& words, double seconds);
    void Hush();
    void onTick(double) override;

signals:
    void turned();

private:
    static constexpr double widest = 428, margin = 48; // of both sides

    bool m_isLeft = false;
    double m_room = widest - margin;
};
