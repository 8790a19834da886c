// What a developer may change while the game runs: one readable file, made with a note on every setting when there is
// none. It is read again when it changes; a faulty edit costs one log line and the last good values stay.
//
// Of the file, only what somebody has changed counts; in a list, only the changed entries. All else is as the game has
// it, so that a newer game brings its own values.
#pragma once
#include "engine/data/Json.h"
#include "engine/wiring/Signal.h"
#include <QDateTime>

struct NativeSetting {
    const char* name;
    Json value; // until the file says otherwise
    const char* note;
    Json (*read)() = nullptr; // reads the value where it lies in a content pack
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
    Json m_written, m_set; // m_written: what the file says; m_set: what Set has changed
    Json m_values;         // the values that count now
    QDateTime m_changed;
    qint64 m_size = -1;
};
