// More energy, once there is too little: for gems, dearer each time until the next day; for an advert; or the day's
// pack, for money.
#pragma once
#include "game/shop/goods/GiftPackageDefinition.h"
#include <QPointF>
#include <optional>

namespace EnergyOffer {

constexpr int forGems = 100;

bool IsFree();                     // true when the player runs out of energy for the first time
int Price();                       // gems
bool Buy(bool free, QPointF from); // the energy flies from this point; false: too few gems

int ForAdvert();
void GiveForAdvert(QPointF from);

// The first pack ever is a special one, and stays until it is sold. From then on there are four packs a day, each
// larger than the one before.
std::optional<GiftPackageDefinition> DayPack();                  // no value: no pack, or one that can't be given
PayPackDefinition ForSale(const GiftPackageDefinition& dayPack); // ends at midnight, but the first pack ever stays
void Bought(const PayPackDefinition& pack);                      // called when a day's pack is delivered

}
