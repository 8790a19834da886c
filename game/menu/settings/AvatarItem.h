// A portrait to choose, in the settings.
#pragma once
#include "engine/drawing/MaskedPicture.h"
#include "game/menu/settings/PhotoFrame.h"
#include "ui/widgets/controls/UiClickable.h"
#include "ui/widgets/surfaces/UiDot.h"

class AvatarItem : public UiClickable {
    Q_OBJECT
    REF(MaskedPicture, img_avatar)
    REF(PhotoFrame, frame)
    REF(UiDot, go_select)
public:
    using UiClickable::UiClickable;
    void SetData(const QString& avatarName);
    void RefreshSelect(); // shows whether the player wears this portrait

private:
    QString m_avatarName;
};
