// What has gone wrong with the saved game, for the player to hear of. Trouble is noted even while there is no screen
// yet; a screen asks for the next, and tells the player of each kind once.
#pragma once

enum class SavingTrouble {
    None,
    CantSave, // a full disk, say; what can't be saved now is kept and tried again
    Damaged,  // a part of the saved game could not be read
};
void noteTrouble(SavingTrouble trouble);
SavingTrouble nextTrouble(); // None: there is nothing new
