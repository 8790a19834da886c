// A picture of the town and its story. A tap completes what is being written, the next one leaves the picture alone.
#pragma once
#include "engine/drawing/Label.h"
#include "engine/drawing/Picture.h"
#include "game/menu/wallpapers/ShareSkinCamera.h"
#include "ui/panels/UIPanelBase.h"

class UIPanel_CollectStoryView : public UIPanelBase {
    Q_OBJECT
    REF(QQuickItem, frame) // grows, and the picture with it
    REF(Picture, img_skin)
    REF(QQuickItem, showMask) // the shade over the picture, with the story
    REF(Label, t_desc)
    REF(TouchItem, btn_mask)
    REF(QQuickItem, buttons)
    REF(UiButton, btn_Share)
    REF(ShareSkinCamera, shareCamera)
public:
    void OnInitUI() override;
    Steps OnShowUI() override;
    Steps OnHideUI() override;

private:
    QPointF WallCorner() const;
    Steps Grow();
    Steps ShowDescAni();
    void BTNMaskSkipEvent();

    QRectF m_from; // the picture's place on the gallery's wall
    RunPtr m_telling;
    enum { Coming, Told, Cleared } m_story = Coming;
};
