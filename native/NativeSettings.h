// What a developer may change while the game runs: one readable file, made with a note on every setting when there is
// none. It is read again when it changes; a faulty edit costs one log line and the last good values stay.
#pragma once
#include "engine/Json.h"
#include "engine/Signal.h"
#include <QDateTime>

struct NativeSetting {
    const char* name;
    Json value; // until the file says otherwise
    const char* note;
};

class NativeSettings {
public:
    NativeSettings(const QString& file, std::vector<NativeSetting> known);
    const Json& operator[](std::string_view name) const;
    bool Set(std::string_view name, Json value); // for this run, over what the file says; false: no such setting
    void Refresh();
    Signal<> changed;

private:
    void Make() const;

    const QString m_file;
    const std::vector<NativeSetting> m_known;
    Json m_values, m_set;
    QDateTime m_changed;
    qint64 m_size = -1;
};
