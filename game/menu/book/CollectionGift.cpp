/*
 * Sets the words on a gift's button, and starts or stops the hop and the rays that mark it as the
 * next one.
 */
#include "game/menu/book/CollectionGift.h"
#include "base/Localization.h"
#include "ui/widgets/motion/UiMotion.h"

REGISTER(CollectionGift)

void CollectionGift::RefreshLanguageText() { open->SetText(Localization::Translate("Obj/Chain/Home_Button2")); }

void CollectionGift::Call(bool isNext)
{
    // The rays' visibility serves as the state, so a repeated call doesn't restart the hop.
    if (rays->isVisible() == isNext)
        return;
    rays->setVisible(isNext);
    if (!isNext) {
        tw::kill(rays);
        tw::kill(box);
        // The hop may have been stopped in the air, so the box is put back down.
        return box->setY(0);
    }
    motion::shine(rays);
    const auto story = tw::sequence();
    story->append(tw::y(box, -34, .2)).append(tw::y(box, 0, .2, QEasingCurve::InQuad)).interval(.8);
    motion::play(story, box)->loops = -1;
}
