#include "ui/phone/UIPanel_PhoneAdvert.h"

REGISTER(UIPanel_PhoneAdvert)

void UIPanel_PhoneAdvert::onCreated()
{
    const auto close = [this] {
        constexpr double unseen = .7; // seconds: an earlier tap was meant for the game
        if (onAnswer && watched() > unseen)
            std::exchange(onAnswer, {})(watched() >= seconds());
    };
    cross->onClick = close;
    go->onClick = close;
}

void UIPanel_PhoneAdvert::Pass(double seconds)
{
    SetWatched(watched() + seconds);
    bar->JumpTo(std::min(1., watched() / this->seconds()));
}
