// What a player sees of the phone: its store, an advert, a sign-in, a short notice. The phone's side only says what is
// to be seen and hears what was chosen; the program gives it a screen. Without one, the answers come by themselves.
#pragma once
#include <QString>
#include <functional>

struct PhoneDialog {
    QString title, picture, heading, text; // the picture is an address of the catalogue
    QString yes, no;                       // the buttons' texts; empty: no such button
    double seconds = 0;                    // how long an advert lasts; closing it earlier means no
    bool asksName = false;                 // the dialog has a line for a name
    QString name {};                       // the name on that line at first
};

struct PhoneChoice {
    bool yes = false;
    QString name {};
};

class PhoneScreen {
public:
    virtual ~PhoneScreen() = default;
    virtual void Ask(const PhoneDialog& dialog, std::function<void(const PhoneChoice&)> chosen) = 0;
    virtual void Say(const QString& notice) = 0;
    virtual void ShowWaiting(bool on) = 0; // nothing can be touched meanwhile
    // An advert's strip. 4: at the screen's foot; 3: in the game's own item called "banner"; 0: none.
    virtual void ShowBanner(int place) = 0;
    virtual void OpenLink(const QString& address) = 0; // MayOpen has allowed it
};
