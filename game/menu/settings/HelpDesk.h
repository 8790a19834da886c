// The help desk of the game's makers, where a player asks for help and is asked nothing that the game knows already.
#pragma once

namespace HelpDesk {

void Open();

}
