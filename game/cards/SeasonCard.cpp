/*
 * Picks its card once QML has set the properties, which Find needs, and shows it as found.
 */
#include "game/cards/SeasonCard.h"
#include "engine/scene/Node.h"
#include "game/cards/module/CollectCardSystem.h"

REGISTER(SeasonCard)

QString SeasonCard::Find() const
{
    QStringList fitting;
    for (const auto* group : CollectCardSystem::Instance().Groups())
        for (const auto* card : group->cardList)
            if (card->rarity == stars())
                fitting << card->cardName;
    // The number wraps round: with 5 fitting cards, 7 gives index 2.
    return fitting.isEmpty() ? QString() : fitting[m_number % fitting.size()];
}

void SeasonCard::componentComplete()
{
    CardFace::componentComplete();
    // Show replaces the count with the album's, so it is kept here and restored below.
    const int spares = spare();
    Show(m_name.isEmpty() ? Find() : m_name);
    if (card().isEmpty())
        return;
    SetSide(Front);
    SetSpare(spares);
    SetNew(false);
}
