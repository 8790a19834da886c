// Keeps the dot in which it stands up to date: it asks whenever the dot comes to be seen, and once a second. A dot
// that is shown bounces.
//
//   UiDot { RedPoint { id: news } }
//
//   news->Ask([] { return mailbox().HasUnread() ? "!" : ""; });
#pragma once
#include "ui/widgets/motion/IdleMotion.h"
#include <functional>

class RedPoint : public RedPointAnimation {
    Q_OBJECT
    Q_PROPERTY(bool bounces MEMBER m_bounces) // false: on what is always to be seen, where it would tire the eye
public:
    void Ask(std::function<QString()> question); // the answer is the dot's text: "!", "3"; empty: no dot
    void Refresh();                              // asks at once
    bool IsShown() const { return item()->opacity() > 0; }

    void onCreated() override { Refresh(); }
    void onEnabled() override;
    void onDisabled() override;

private:
    Pose At(double seconds) const override;

    std::function<QString()> m_question;
    bool m_bounces = true;
};
