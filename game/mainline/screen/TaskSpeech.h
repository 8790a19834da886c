// What a figure at an order says, in front of the neighbouring cards. Whoever speaks next interrupts.
#pragma once
#include "engine/scene/Node.h"
#include "ui/widgets/words/UiText.h"

class TaskSpeech : public Node {
    Q_OBJECT
    REF(UiText, t_Speech)
    Q_PROPERTY(bool isLeft MEMBER m_isLeft NOTIFY turned) // the words are left of the speaker, where there is more room
    Q_PROPERTY(double room MEMBER m_room NOTIFY turned)   // how wide the words can be
public:
    void Say(const QString& words, double seconds);
    void Hush();
    void onTick(double) override;

signals:
    void turned();

private:
    static constexpr double widest = 428, margin = 48; // margin: left and right together

    bool m_isLeft = false;
    double m_room = widest - margin;
};
