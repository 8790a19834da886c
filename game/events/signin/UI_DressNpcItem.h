// One of the townsfolk below the wardrobe's mirror, in what he wears now.
#pragma once
#include "ui/widgets/controls/UiClickable.h"
#include "ui/widgets/words/UiText.h"

class Picture;

class UI_DressNpcItem : public UiClickable {
    Q_OBJECT
    Q_MOC_INCLUDE("engine/drawing/Picture.h")
    REF(QQuickItem, trans_HeadIcon)
    REF(Picture, img_HeadIcon)
    REF(QQuickItem, go_SelectOutLine)
    REF(UiText, t_Name)
public:
    using UiClickable::UiClickable;
    void SetData(const QString& name);
    const QString& Name() const { return cur_NpcName; }
    void SetSelect(bool isSelected);

private:
    void RefreshSkin(const QString& name);
    QString cur_NpcName;
};
