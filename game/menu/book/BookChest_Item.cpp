#include "game/menu/book/BookChest_Item.h"
#include "engine/Loop.h"

REGISTER(BookChest_Item)

void BookChest_Item::onCreated()
{
    btn_Open->onClick = [this] { onClick(); }; // the whole card is the button
}

void BookChest_Item::SetTexts(const QString& name, const QString& open)
{
    title->SetText(name);
    btn_Open->SetText(open);
}

void BookChest_Item::ShowReady() { SetReady(true); }

void BookChest_Item::ShowClosed(int now, int goal)
{
    SetReady(false);
    slider->SetText(QString("%1 / %2").arg(now).arg(goal));
    slider->SetValue(double(now) / goal);
}

void BookChest_Item::SetReady(bool ready)
{
    m_ready = ready;
    m_time = 0;
    boxIcon->setRotation(ready ? -6 : 0);
    emit changed();
}

void BookChest_Item::onTick(double seconds)
{
    if (!m_ready || loop().idleMotionsRest())
        return;
    constexpr double every = 3, wiggle = .8; // seconds
    m_time = std::fmod(m_time + seconds, every);
    const double share = std::min(1., m_time / wiggle);
    boxIcon->setRotation(-6 + 8 * std::sin(share * 6 * M_PI) * (1 - share));
}
