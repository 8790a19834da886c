// More energy, when it has run out: for gems, dearer each time and cheap again the next day, or for an advert.
#pragma once
#include <QPointF>

namespace EnergyOffer {

constexpr int forGems = 100;

bool IsFree();                     // the first time that it runs out
int Price();                       // in gems
bool Buy(bool free, QPointF from); // it flies from there; false: too few gems

int ForAdvert();
void GiveForAdvert(QPointF from);

}
