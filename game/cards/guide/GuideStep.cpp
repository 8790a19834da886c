#include "game/cards/guide/GuideStep.h"
#include "game/cards/module/CollectCardSystem.h"
#include "ui/widgets/motion/UiMotion.h"

REGISTER(GuideStep)
REGISTER(GuideCard)

void GuideStep::Hide()
{
    tw::kill(picture);
    picture->setScale(0);
}

void GuideStep::PopIn(double delay)
{
    Hide();
    motion::play(tw::scale(picture, 1, .2, QEasingCurve::OutBack), picture)->delay = delay;
}

QString GuideCard::Find() const
{
    QStringList fitting;
    for (const auto* group : CollectCardSystem::Instance().Groups())
        for (const auto* card : group->cardList)
            if (card->rarity == stars())
                fitting << card->cardName;
    return fitting.isEmpty() ? QString() : fitting[m_number % fitting.size()];
}

void GuideCard::componentComplete()
{
    CardFace::componentComplete();
    const int spares = spare();
    Show(m_name.isEmpty() ? Find() : m_name);
    if (card().isEmpty())
        return;
    SetSide(Front);
    SetSpare(spares);
    SetNew(false);
}
