// The one road to the phone's services: ads, purchases, sign-in, cloud data, reports, notifications, saved values,
// dialogs, links. Callers take BraxoSdk::Instance(), call, and use the answer as it comes: here every operation has a
// harmless one. BraxoSdkOperations.h lists them all.
#pragma once
#include "sdk/bridge/BraxoSdkSettings.h"
#include "sdk/bridge/Preferences.h"
#include <QSize>
#include <functional>

namespace Quelto {
class BraxoSdkBase {
public:
    using Text = const QString&; // a null text reaches the phone as null
    enum class FullAdType { once, back, flash, settle, none };
    static constexpr const char* ShareHashTag = BraxoSdkSettings::shareHashTag;

    virtual ~BraxoSdkBase() = default;

#define TELL(operation, parameters, ...) \
    virtual void operation parameters {}
#define TRY_TELL TELL
#define STAMP_TELL TELL
#define ASK(result, operation, parameters, answer, ...) \
    virtual result operation parameters { return answer; }
#define TRY_ASK ASK
#define KEEP(operation, parameters, deed, ...) \
    virtual void operation parameters { deed; }
#define HERE(result, operation, parameters, ...) \
    virtual result operation parameters { return __VA_ARGS__; }
#define OWN HERE
#pragma GCC diagnostic push
#pragma GCC diagnostic ignored "-Wunused-parameter"
#include "sdk/bridge/BraxoSdkOperations.h"
#pragma GCC diagnostic pop

    bool HasInit() const { return hasInit; }
    bool BeginInit() { return !std::exchange(hasInit, true); } // for start-up; false: start-up has run before

    std::function<QString()> PayUrlFunc; // gives the address that checks payments
    QString payUrl_() const { return PayUrlFunc ? PayUrlFunc() : QString(""); }

private:
    static QString Join(Text collectionName, Text key) { return collectionName + "_" + key; }
    static QString ProviderName(Text providerId);
    static QSize ScreenSize(); // in pixels

    bool hasInit = false;
};
}
