// Keeps all warnings of the game while this object lives; the terminal gets them as before.
#pragma once
#include <QStringList>

class FaultLog {
public:
    FaultLog();
    ~FaultLog();
    Q_DISABLE_COPY_MOVE(FaultLog)

    QStringList lines; // at most 1000: a fault in every frame must not eat the memory

private:
    FaultLog* const m_outer;
    const QtMessageHandler m_before;
};
