// Makes a button show adverts for a reward:
//
//   OfferAd(btn_WatchAD, ADTag::dailydeals_needle, [](QPointF from) { … });
//
// It is disabled while none is left for that purpose and says why, and it waits for the answer to each.
#pragma once
#include "game/ads/AdManager.h"

class UiButton;

struct AdTerms {
    std::function<bool()> can; // what else must hold, if anything; asked when the button has gone, too
    QString saveAdKey;         // counts by itself what is watched for this
    QString text;              // of the button. None left: it tells when; no advert before it: "Free"
};

// An earlier offer of the button ends. `paid` may come after the screen has gone: it holds data, and the panel as a QPointer.
// `from`: the middle of the button on the canvas.
void OfferAd(UiButton* button, ADTag purpose, std::function<void(QPointF from)> paid, const AdTerms& terms = {});
