// What a developer may change while the game runs: one readable file, made with a note on every setting when there is
// none. It is read again when it changes; a faulty edit costs one log line and the last good values stay.
//
// Only what somebody has changed counts, in a list each entry by itself. All else is as the game has it, also a newer one.
#pragma once
#include "engine/data/Json.h"
#include "engine/wiring/Signal.h"
#include <QDateTime>

struct NativeSetting {
    const char* name;
    Json value; // until the file says otherwise
    const char* note;
    Json (*read)() = nullptr; // the value, where it lies in a content pack
};

class NativeSettings {
public:
    NativeSettings(const QString& file, std::vector<NativeSetting> known);
    const Json& operator[](std::string_view name) const { return m_values[name]; }
    bool Set(std::string_view name, Json value); // for this run, over what the file says; false: no such setting
    void Refresh();
    Signal<> changed;

private:
    void Make(const Json& chosen) const;
    void RenewOld() const;
    void Combine();

    const QString m_file;
    std::vector<NativeSetting> m_known;
    Json m_written, m_set; // by the file, and for this run
    Json m_values;         // in force
    QDateTime m_changed;
    qint64 m_size = -1;
};
