// What befell the saved game and the player should hear of. It is noted wherever it shows, also while there is no screen
// yet; whoever has one asks, and tells each kind once.
#pragma once

enum class SavingTrouble {
    None,
    CantSave, // a full disk, say; what can't be saved now is kept and tried again
    Damaged,  // a part of it could not be read
};
void noteTrouble(SavingTrouble trouble);
SavingTrouble nextTrouble(); // None: there is nothing new
