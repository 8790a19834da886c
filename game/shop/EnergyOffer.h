// More energy, when it has run out: for gems, dearer each time and cheap again the next day; for an advert; or the day's
// pack for money.
#pragma once
#include "game/shop/goods/GiftPackageDefinition.h"
#include <QPointF>
#include <optional>

namespace EnergyOffer {

constexpr int forGems = 100;

bool IsFree();                     // the first time that it runs out
int Price();                       // in gems
bool Buy(bool free, QPointF from); // it flies from there; false: too few gems

int ForAdvert();
void GiveForAdvert(QPointF from);

// The first pack ever is one of its own. After it four a day, each larger than the one before.
std::optional<GiftPackageDefinition> DayPack();                  // none: the table lacks it, or this game what is in it
PayPackDefinition ForSale(const GiftPackageDefinition& dayPack); // until midnight, but the first one waits
void Bought(const PayPackDefinition& pack);                      // its route

}
