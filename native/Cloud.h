// How the cloud answers: by one callback when the work is done, by another when it throws, or never, as the setting
// "cloud" says.
#pragma once
#include "native/LocalNative.h"
#include <stdexcept>

struct CloudCallbacks {
    const char *done, *failed;
};

inline bool IsCloudThere(const LocalNative& phone) // for what nobody waits for, and no callback tells of a failure
{
    return phone.settings["cloud"].toText() == "succeed";
}

inline void AnswerFromCloud(LocalNative& phone, CloudCallbacks callbacks, const std::function<QString()>& work,
    const std::function<QString(const QString& why)>& failure)
{
    const auto& how = phone.settings["cloud"].toText();
    if (how == "silent")
        return;
    try {
        if (how == "fail")
            throw std::runtime_error("the cloud can't be reached");
        phone.SendCallback(callbacks.done, work());
    } catch (const std::exception& fault) {
        phone.SendCallback(callbacks.failed, failure(fault.what()));
    }
}

// Of a collection, a chat, a message. It becomes part of a key and of callbacks.
inline bool IsPlainName(const QString& name)
{
    const auto isOdd
        = [](QChar letter) { return letter == '/' || letter == '|' || letter.category() == QChar::Other_Control; };
    return !name.isEmpty() && name.size() <= 200 && !name.contains("..")
        && std::none_of(name.begin(), name.end(), isOdd);
}
