// Letters to everybody. They lie in one document that phones only read: each player gets a copy among their own
// letters, and only the copy is marked as read or taken.
#pragma once
#include "sdk/cloud/mail/MailData.h"
#include <functional>

namespace Quelto::Mail {
struct Global_Notify {
    // `completedCB` gets the letters that are meant for this version of the game. It isn't called if no answer comes.
    static void RequestMail(std::function<void(const Json::Array& letters)> completedCB);
    static bool IsParaConform(const MailData& mail);
};
}
