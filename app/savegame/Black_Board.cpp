#include "app/savegame/Black_Board.h"

void Black_Board::CheckBlockAccountData() {}
void Black_Board::OnReadFirestoreSuccess(const QString&) {}
