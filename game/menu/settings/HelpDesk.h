// "Help": the form in which a player writes to the game's makers, at BraxoSdkSettings::feedbackForm. The phone's side
// is also told the player's level and purchases, but doesn't pass them on.
#pragma once

namespace HelpDesk {

void Open();

}
