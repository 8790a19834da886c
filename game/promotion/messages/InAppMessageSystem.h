// Messages from the game's makers, one at a time: the current one, and up to five that wait. The bare main menu shows a new
// one by itself; one that lasts can be opened again from the home page.
#pragma once
#include "engine/Single.h"
#include "game/promotion/messages/InAppMessagePackData.h"

class InAppMessageSystem {
public:
    static InAppMessageSystem& Instance() { return single<InAppMessageSystem>(); }
    void InitSystem();

    const InAppMessagePackData* CurrentPackData() const; // null: there is none

    // What panels tell of the message that they show.
    void SetPackShow(const QString& id);
    void SetPackHide(const QString& id);
    // The player takes it, and it is over. False: it was over already, and there is nothing to give.
    bool SetPackCollect(const QString& id);
};
