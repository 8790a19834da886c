// The phone's wall of offers: small jobs for other companies, who pay in gems. The shop has two ways to it. The gems come
// whenever the wall has counted them (GameLoader::OnOfferwallAdCredited).
#pragma once
#include <QPointF>

namespace OfferWall {

enum Place { BelowGems = 1, BelowCoins = 2 };
bool IsOpen(Place place); // as the makers of the game have set it, from a level of the town on
void Show(QPointF from);  // `from`: the button, where the player is told if the wall can't be used now

}
