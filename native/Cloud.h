// How a call to the cloud goes: it gets there or not, and its answer comes once, twice, late or never, as the settings
// "cloud" and "cloudCalls" say. Whatever was done there stays done.
#pragma once
#include "native/LocalNative.h"
#include <stdexcept>

struct CloudCall {
    const char* method;
    QString about {}; // a collection, the name of a function
};

struct CloudCallbacks {
    const char *done, *failed;
};

// One callback when the work is done, the other when it throws.
void AnswerFromCloud(LocalNative& phone, const CloudCall& call, CloudCallbacks callbacks,
    const std::function<QString()>& work, const std::function<QString(const QString& why)>& failure);
QString UserOf(LocalNative& phone);                              // who is signed in. It throws where nobody is
bool GetsThere(const LocalNative& phone, const CloudCall& call); // for what nobody waits for, and no callback tells of
// Looks so often that what others write is told within a second.
void FollowCloud(LocalNative& phone, std::function<void()> look);

// Of a collection, a chat, a message. It becomes part of a key and of callbacks.
inline bool IsPlainName(const QString& name)
{
    const auto isOdd
        = [](QChar letter) { return letter == '/' || letter == '|' || letter.category() == QChar::Other_Control; };
    return !name.isEmpty() && name.size() <= 200 && !name.contains("..")
        && std::none_of(name.begin(), name.end(), isOdd);
}
