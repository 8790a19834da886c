// Keeps the dot in which it stands up to date: it asks whenever the dot comes to be seen, and once a second.
//
//   UiDot { RedPoint { id: news } }
//
//   news->Ask([] { return mailbox().HasUnread() ? "!" : ""; });
#pragma once
#include "engine/scene/Node.h"
#include <functional>

class RedPoint : public Behaviour {
    Q_OBJECT
public:
    void Ask(std::function<QString()> question); // the answer is the dot's text: "!", "3"; empty: no dot
    void Refresh();                              // asks at once
    bool IsShown() const { return item()->opacity() > 0; }

    void onCreated() override { Refresh(); }
    void onEnabled() override;
    void onDisabled() override;

private:
    std::function<QString()> m_question;
};
