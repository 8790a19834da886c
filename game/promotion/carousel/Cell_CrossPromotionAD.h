// One poster. The middle one is large and can be tapped; its neighbours stand behind it, smaller and in the shade.
#pragma once
#include "game/promotion/carousel/CrossPromotionADBase.h"
#include "ui/widgets/controls/UiClickable.h"
#include "ui/widgets/paint/UiPainted.h"

class UiPart;

class Cell_CrossPromotionAD : public UiClickable {
    Q_OBJECT
    LOOK(QString, picture, SetPicture)
public:
    explicit Cell_CrossPromotionAD(const CrossPromotionADInfo& info);
    void UpdatePosition(double steps); // how far the poster is from the middle

signals:
    void lookChanged();

protected:
    QSGNode* updatePaintNode(QSGNode* old, UpdatePaintNodeData*) override;
    void geometryChange(const QRectF& now, const QRectF& before) override;

private:
    void Paint(QPainter& painter) const;
    UiPart* const m_shade;
    QSizeF m_pictureSize;
};
