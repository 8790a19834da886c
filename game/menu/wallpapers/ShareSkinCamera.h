// Makes a picture of the town into a file, and hands that to whatever the player sends pictures with. It stands in a
// template beside the button, where nobody sees it.
#pragma once
#include "engine/Picture.h"
#include "ui/widgets/controls/UiButton.h"

class ShareSkinCamera : public Node {
    Q_OBJECT
    REF(QQuickItem, lens)
    REF(Picture, img_skin)
public:
    void Share(const QString& skin, UiButton* button); // which waits meanwhile
    void Forget();                                     // who has left before it was made doesn't want it any more

private:
    void TakePhoto();
    std::function<bool()> m_isDone; // ends the waiting; empty: nobody waits
};
