// A small interface that a low floor asks and a higher one implements (docs/stairs.md). Until somebody does, the class
// itself answers: no, none, zero.
//
//   if (upstairs<ItemShop>().ChickItemCanBuy(key)) …
//   setUpstairs<ItemShop>(&shop);                        in app/start/FeaturesShop.cpp; null: nobody any more
#pragma once
#include "engine/wiring/Single.h"

template <class T> struct Stair {
    T nobody;
    T* upstairs = nullptr;
};
template <class T> T& upstairs()
{
    auto& stair = single<Stair<T>>();
    return stair.upstairs ? *stair.upstairs : stair.nobody;
}
template <class T> void setUpstairs(T* implementation) { single<Stair<T>>().upstairs = implementation; }
