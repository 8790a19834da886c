// Makes a picture of the town into a file, and hands that to the app with which the player wants to send it. The camera
// stands beside the screen, in the template of the button that needs it.
#pragma once
#include "engine/drawing/Picture.h"
#include "engine/run/Steps.h"
#include "ui/widgets/controls/UiButton.h"

class ShareSkinCamera : public Node {
    Q_OBJECT
    REF(QQuickItem, lens)
    REF(Picture, img_skin)
public:
    // The button waits meanwhile. An empty picture is still on its way: then the button refuses.
    void Share(const QString& picture, UiButton* button);
    void Forget(); // called when the player leaves: a photo that comes later isn't sent

protected:
    void onDisabled() override;

private:
    Steps TakePhoto(QPointer<UiButton> button);
    // True the first time, if the photo is still awaited. The button stops waiting.
    std::function<bool()> m_isWanted = [] { return false; };
};
