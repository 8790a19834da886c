#include "game/menu/pages/Page_Soon.h"

REGISTER(Page_Soon)
