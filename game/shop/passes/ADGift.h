// Thirty days in which gifts come without their adverts. Who buys them again within three days after their end gets gems
// with them.
#pragma once
#include "game/shop/purchase/PayPackDefinition.h"
#include <QDateTime>

namespace ADGift {

enum State { ForSale, Running, ForSaleAgain };
State Now();
QDateTime EndOfState(); // no date: it has none
PayPackDefinition Pack();

}
