// Thirty days in which gifts come without their adverts. Players who buy them again within three days after the end get
// gems, too.
#pragma once
#include "game/shop/purchase/PayPackDefinition.h"
#include <QDateTime>

namespace ADGift {

enum State { ForSale, Running, ForSaleAgain };
State Now();
QDateTime EndOfState(); // no date: the state has no end
PayPackDefinition Pack();

}
