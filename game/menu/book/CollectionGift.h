// A gift in the place of an item that was found. The whole of it can be touched.
#pragma once
#include "ui/widgets/controls/UiButton.h"

class CollectionGift : public UiClickable {
    Q_OBJECT
    REF(UiButton, open)
    REF(QQuickItem, box)
    REF(QQuickItem, rays)
public:
    void RefreshLanguageText();
    void Call(bool isNext); // that one hops in its rays
};
