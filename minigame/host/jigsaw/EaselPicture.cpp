/*
 * Keeps a small picture's source and state, and emits changed() at each call of its two setters,
 * even if the values stay the same.
 */
#include "minigame/host/jigsaw/EaselPicture.h"

REGISTER(EaselPicture)

void EaselPicture::Show(const QString& address, bool isLocked, bool isComplete)
{
    picture->setSource(address);
    m_isLocked = isLocked;
    m_isComplete = isComplete;
    emit changed();
}

void EaselPicture::ShowPage(const QString& page)
{
    m_page = page;
    emit changed();
}
