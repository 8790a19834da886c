// A way to sign in: a balloon over the cat's basket. Linked, it shines in its colour and is tied to the basket;
// otherwise it is grey, and its string hangs loose. Its text is the player's name there.
#pragma once
#include "ui/widgets/controls/UiClickable.h"
#include "ui/widgets/paint/UiPart.h"
#include "ui/widgets/surfaces/UiDot.h"
#include "ui/widgets/words/UiTitle.h"

class BalloonString;
class Picture;

class SignInBalloon : public UiClickable {
    Q_OBJECT
    LOOK(UiRamp, ramp, SetRamp, palette().coral)
    LOOK(QString, icon, SetIcon)
    LOOK(QString, text, SetText)
    LOOK(bool, waiting, SetWaiting)  // an hourglass, until the answer comes
    LOOK(QPointF, basket, SetBasket) // where its string is tied to, from this item's corner
    LOOK(double, lean, SetLean)      // degrees
public:
    explicit SignInBalloon(QQuickItem* parent = nullptr);
    void Tie(bool tied);

signals:
    void lookChanged();

protected:
    bool takesClick() override;

private:
    void Refresh();
    void Show(double tied); // the balloon's string: 0 loose, 1 tied

    BalloonString* const m_string;
    QQuickItem* const m_balloon;
    UiPart *const m_grey, *const m_skin;
    Picture *const m_picture, *const m_hourglass;
    UiTitle* const m_title;
    UiDot* const m_dot;
    bool m_isTied = false;
    double m_tied = 0, m_answered = -1e9; // m_answered: when the last answer came, in the loop's unscaled time
};
