// Refresh groups: whoever changes something tells the group's name, and every item that shows it looks again.
//
//   UI_Manager::RegisterRefreshEvent(this, [this](const QString&) { ShowCoins(); }, "RefreshCurrency_Coins");
//   UI_Manager::InvokeRefreshEvent("", "RefreshCurrency_Coins");
//
// An item that is switched off hears nothing: it looks when it is shown. Nothing that saves or pays hangs on this.
#pragma once
#include <QQuickItem>
#include <functional>

class UI_Manager {
public:
    UI_Manager() = delete;

    using Refresh = std::function<void(const QString& parameter)>;
    static void RegisterRefreshEvent(QQuickItem* owner, const Refresh& refresh, const QString& group);
    static void UnRegisterRefreshEvent(const QString& group); // for all owners, also of other features
    static void UnRegisterRefreshEvent(const QQuickItem* owner);
    static void InvokeRefreshEvent(const QString& parameter, const QString& group);
};
