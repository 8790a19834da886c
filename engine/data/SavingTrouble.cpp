/*
 * Troubles already told stay in the list behind a cursor, so noting the same kind again doesn't
 * bring it up twice.
 */
#include "engine/data/SavingTrouble.h"
#include "engine/wiring/Single.h"
#include <QList>

struct Troubles {
    QList<SavingTrouble> all;
    qsizetype told = 0;
};

void noteTrouble(SavingTrouble trouble)
{
    if (auto& all = single<Troubles>().all; !all.contains(trouble))
        all << trouble;
}

SavingTrouble nextTrouble()
{
    auto& [all, told] = single<Troubles>();
    return told < all.size() ? all[told++] : SavingTrouble::None;
}
