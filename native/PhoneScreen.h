// What a player sees of the phone: its store, an advert, a sign-in, a short notice. The phone's side only says what is
// to be seen and hears what was chosen; the program gives it a screen. Without one, the answers come by themselves.
#pragma once
#include <QString>
#include <functional>

struct PhoneDialog {
    QString title, picture, heading, text; // the picture is an address of the catalogue
    QString yes, no;                       // on the buttons; an empty one isn't there
    double seconds = 0;                    // an advert lasts so long; who closes it earlier has said no
    bool asksName = false;                 // with a line to write in
    QString name {};                       // what stands there at first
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
    virtual void ShowWaiting(bool on) = 0;  // nothing can be touched meanwhile
    virtual void ShowBanner(int place) = 0; // an advert's strip. 4: at the screen's foot; 3: in the game's own; 0: none
    virtual void OpenLink(const QString& address) = 0; // checked already
};
