// Letters to everybody. They lie in one document that players only read: each gets a copy among his own letters, and
// that one is marked.
#pragma once
#include "sdk/cloud/mail/MailData.h"
#include <functional>

namespace Quelto::Mail {
struct Global_Notify {
    // Those that are meant for this version of the game. It isn't called where there is no answer.
    static void RequestMail(std::function<void(const Json::Array& letters)> completedCB);
    static bool IsParaConform(const MailData& mail);
};
}
