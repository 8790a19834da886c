// How a call to the cloud goes: it gets there or not, and its answer comes once, twice, late or never, as the settings
// "cloud" and "cloudCalls" say. Whatever was done there stays done.
#pragma once
#include "native/LocalNative.h"
#include <stdexcept>

struct CloudCall {
    const char* method;
    QString about {}; // the collection or function that is called
};

struct CloudCallbacks {
    const char *done, *failed;
};

// Does the `work`, and answers with callbacks.done, or with callbacks.failed if it throws.
void AnswerFromCloud(LocalNative& phone, const CloudCall& call, CloudCallbacks callbacks,
    const std::function<QString()>& work, const std::function<QString(const QString& why)>& failure);
QString UserOf(LocalNative& phone);                              // who is signed in; throws if nobody is
bool GetsThere(const LocalNative& phone, const CloudCall& call); // false: it is lost; for calls that get no answer
// Calls `look` twice a second, so that the game soon hears what other phones have written.
void FollowCloud(LocalNative& phone, std::function<void()> look);

// Whether a collection, chat or message can have this name, which becomes part of keys and callbacks: so no / or |.
inline bool IsPlainName(const QString& name)
{
    const auto isOdd
        = [](QChar letter) { return letter == '/' || letter == '|' || letter.category() == QChar::Other_Control; };
    return !name.isEmpty() && name.size() <= 200 && !name.contains("..")
        && std::none_of(name.begin(), name.end(), isOdd);
}
