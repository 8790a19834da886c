#include "sdk/core/reports/LogUtils.h"
#include "engine/wiring/Guard.h"
#include "engine/wiring/Single.h"
#include "sdk/bridge/BraxoSdk.h"

namespace Quelto::LogUtils {

namespace {
struct Reporter {
    QString userId;
};

void send(const QString& line) // a report is made where something failed already: it must not fail as well
{
    guard("the phone's error log", [&] { BraxoSdk::Instance().LogError(line); });
}
}

static QString lineOf(const QString& message)
{
    const QString id = single<Reporter>().userId;
    return "msg:" + message + ", uid:" + (id.trimmed().isEmpty() ? "unknow" : id);
}

void LogErrorToSDK(const QString& message)
{
    if (!message.isEmpty())
        send(lineOf(message));
}

void LogErrorToSDK(const QString& message, const std::exception& error)
{
    if (!message.isEmpty()) // no stack: C++ has none to show
        send(lineOf(message) + ", e:" + error.what() + " ,stack:");
}

void SetUserId(const QString& id) { single<Reporter>().userId = id; }

void ErrorMessage(const QString& message) { qCritical("%s", qUtf8Printable(message)); }

void ErrorMessage(const QString& message, const std::exception& error)
{
    ErrorMessage("message:" + message + " e:" + error.what() + " stack:");
}

}
