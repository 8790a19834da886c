// Makes a button show adverts for a reward:
//
//   OfferAd(btn_WatchAD, ADTag::dailydeals_needle, [](QPointF from) { … });
//
// The button is disabled while no advert is left for that purpose, and says why. It waits for the answer to each
// advert.
#pragma once
#include "game/ads/AdManager.h"

class UiButton;

struct AdTerms {
    std::function<bool()> can; // what else must hold, if anything; asked even when the button has gone
    QString saveAdKey;         // adverts with this key are counted by themselves
    QString text;              // the button's text, replaced by the time until new adverts, or by "Free"
};

// What such a button wears: a clapperboard, or a gift for who has bought the pass without adverts and gets all at once.
QString AdPicture();

// An earlier offer of the button ends. `paid` may come after the screen has gone: it holds data, and the panel as a
// QPointer. `from`: the middle of the button on the canvas.
void OfferAd(UiButton* button, ADTag purpose, std::function<void(QPointF from)> paid, const AdTerms& terms = {});
