// Plays the game from outside: one command a line on standard input, for each one line of JSON on standard output. Time
// passes only when a command says so. "help" lists the commands; they stand in DriveCommand objects.
#pragma once
#include "app/drive/FaultLog.h"
#include "app/drive/FrameWatch.h"
#include "app/drive/Hand.h"
#include "engine/data/Json.h"
#include <QSocketNotifier>

class LocalNative;

class Drive {
public:
    Drive(LocalNative& native, const FaultLog& faults) : native(native), faults(faults) {}

    Json Answer(const QString& line);
    void Listen(); // answers standard input from now on; when that ends, so does the program

    LocalNative& native;
    const FaultLog& faults;
    FrameWatch frames;
    bool ended = false;

private:
    void Read();
    void Say(const QString& line);
    std::optional<QSocketNotifier> m_input;
    Curtain m_curtain;
    std::optional<quint64> m_settledIn; // the frame that was drawn; none: something has happened since
    static inline QByteArray m_unread;  // static, since a game that begins anew has a new Drive, which reads on
};
