// A gift in the place of an item that was found. A tap anywhere on it opens it.
#pragma once
#include "ui/widgets/controls/UiButton.h"

class CollectionGift : public UiClickable {
    Q_OBJECT
    REF(UiButton, open)
    REF(QQuickItem, box)
    REF(QQuickItem, rays)
public:
    void RefreshLanguageText();
    void Call(bool isNext); // the next gift to open hops, and has rays around it
};
