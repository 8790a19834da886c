#include "game/offers/OfferPushChain.h"

void OfferPushChain::ChickContinuousPushGift() {}
