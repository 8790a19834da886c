// What "starter_package", set from afar, makes of the package that a newcomer is offered: other things, another product
// of the store.
#pragma once
#include "game/shop/goods/GiftPackageDefinition.h"

GiftPackageDefinition StarterPackage(GiftPackageDefinition package);
