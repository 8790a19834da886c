// Shows, on the game's canvas, what a phone would show over the game.
#pragma once
#include "native/PhoneScreen.h"
#include <QPointer>
#include <QQuickItem>

class PhoneDialogs : public PhoneScreen {
public:
    explicit PhoneDialogs(bool opensLinks) : m_opensLinks(opensLinks) {} // false: nothing leaves the program
    void Ask(const PhoneDialog& dialog, std::function<void(const PhoneChoice&)> chosen) override;
    void Say(const QString& notice) override;
    void ShowWaiting(bool on) override;
    void ShowBanner(int place) override;
    void OpenLink(const QString& address) override;

private:
    const bool m_opensLinks;
    QPointer<QQuickItem> m_waiting, m_banner;
};
