// Hands each operation of BraxoSdkBase to the phone's side, as one call of a method by name. Without a phone's side, it
// gives the answers that BraxoSdkOperations.h names for that.
#pragma once
#include "sdk/bridge/BraxoSdkBase.h"

class NativeSide;

namespace Quelto {
class BraxoSdk_Android : public BraxoSdkBase {
public:
    // Finds the phone's side and starts it, before anything is read or saved. If that fails, the game runs without it.
    void CreateBridge();

#define TELL(operation, parameters, ...) \
    void operation parameters override { Tell(__VA_ARGS__); }
#define TRY_TELL(operation, parameters, ...) \
    void operation parameters override       \
    {                                        \
        try {                                \
            Tell(__VA_ARGS__);               \
        } catch (...) {                      \
        }                                    \
    }
#define STAMP_TELL(operation, parameters, ...) \
    void operation parameters override         \
    {                                          \
        Stamp();                               \
        Tell(__VA_ARGS__);                     \
    }
#define ASK(result, operation, parameters, answer, without, ...) \
    result operation parameters override { return Ask<result>(without, __VA_ARGS__); }
#define TRY_ASK(result, operation, parameters, answer, without, ...) \
    result operation parameters override                             \
    {                                                                \
        try {                                                        \
            return Ask<result>(without, __VA_ARGS__);                \
        } catch (...) {                                              \
            return without;                                          \
        }                                                            \
    }
#define KEEP(operation, parameters, deed, ...) TELL(operation, parameters, __VA_ARGS__)
#define HERE(...) // BraxoSdkBase answers
#define OWN(result, operation, parameters, ...) result operation parameters override;
#include "sdk/bridge/BraxoSdkOperations.h"
    using BraxoSdkBase::Share; // one overload stays with the base, and the others would hide it

private:
    template <class... Sent> void Tell(const char* method, const Sent&... sent)
    {
        Call(method, QVariantList { QVariant::fromValue(sent)... });
    }
    template <class Answer, class... Sent> Answer Ask(const Answer& without, const char* method, const Sent&... sent)
    {
        const QVariant answer = Call(method, QVariantList { QVariant::fromValue(sent)... });
        return answer.isValid() ? answer.value<Answer>() : without; // a null text is valid
    }
    QVariant Call(const char* method, const QVariantList& arguments); // invalid: no phone's side, or no such method
    void Stamp();
    void ShowFeedbackForm();
    void TellChat(const char* method, Text url, Text leagueID, std::optional<QString> json = {});

    NativeSide* _class = nullptr;
    bool hasLooked = false; // CreateBridge has run; a call before that is a fault

    // An ad may greet the player who comes back to the game. Never switched on so far.
    QString BACK_HOME_ADPOS = "custom";
    bool BACK_HOME_AD_ENABLE = false;
    double BACK_HOME_AD_TIME = 0; // when the game last opened something of the phone's over itself; 0: cleared
    bool canShowBackHomeAd = false;
    int homeAdMinPauseMillisecond = 1000;
    int homeAdMinDeltaMillisecond = 1000; // least time from BACK_HOME_AD_TIME to the pause
    FullAdType lastFullAdType = FullAdType::none;
    double pauseTime = 0;

    bool showBarDisplay = false;
};
}
