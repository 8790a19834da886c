// Makes a picture of the town into a file, and hands that to whatever the player sends pictures with. It stands in a
// template beside the button, where nobody sees it.
#pragma once
#include "engine/drawing/Picture.h"
#include "engine/run/Steps.h"
#include "ui/widgets/controls/UiButton.h"

class ShareSkinCamera : public Node {
    Q_OBJECT
    REF(QQuickItem, lens)
    REF(Picture, img_skin)
public:
    void Share(const QString& picture, UiButton* button); // which waits meanwhile; no picture: it is still on its way
    void Forget();                                        // who has left before it was made doesn't want it any more

protected:
    void onDisabled() override;

private:
    Steps TakePhoto(QPointer<UiButton> button);
    std::function<bool()> m_isWanted = [] { return false; }; // once; ends the waiting
};
