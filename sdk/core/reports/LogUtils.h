// Error reports to the phone's error log, which the makers of the game read. What only a developer needs to see goes to
// qInfo(), qWarning() and qCritical().
#pragma once
#include <QString>
#include <exception>

namespace Quelto::LogUtils {

void LogErrorToSDK(const QString& message); // an empty message sends nothing
void LogErrorToSDK(const QString& message, const std::exception& error);
void SetUserId(const QString& id); // who is signed in, or was the last time

void ErrorMessage(const QString& message);
void ErrorMessage(const QString& message, const std::exception& error);

}
