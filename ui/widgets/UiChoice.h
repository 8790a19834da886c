// One of several tabs: what the tabs inside a panel and the main menu's bar have in common. Each tab is an item of its
// own ("tab0", "tab1", …), so that its touch area and badge move with it.
#pragma once
#include "engine/Picture.h"
#include "engine/Touch.h"
#include "ui/widgets/UiPart.h"

class UiTab : public TouchItem {
public:
    explicit UiTab(QQuickItem* parent);
    UiPart *const line, *const label; // the line parts it from the tab on its left
    Picture* const icon;
    double share = 0; // how far it is the chosen one, 0 to 1

protected:
    void onHeld(bool held) override;
};

class UiChoice : public Node {
    Q_OBJECT
    Q_PROPERTY(QStringList labels MEMBER m_labels NOTIFY tabsChanged)
    Q_PROPERTY(QStringList badges MEMBER m_badges NOTIFY badgesChanged) // by index; an empty one is none
    Q_PROPERTY(int chosen READ chosen WRITE Choose NOTIFY chosenChanged)
public:
    explicit UiChoice(QQuickItem* parent = nullptr);
    int chosen() const { return m_chosen; }
    void Choose(int index);
    void SetBadge(int index, const QString& text);
    std::function<void(int)> onChange; // the player chose another one

signals:
    void tabsChanged();
    void badgesChanged();
    void chosenChanged();

protected:
    virtual void Arrange() = 0; // places tabs and plate as their shares say
    void geometryChange(const QRectF& now, const QRectF& before) override;

    const QString& labelOf(int tab) const { return m_labels[tab]; }
    std::vector<UiTab*> tabs;
    UiPart* const plate; // lies under the chosen one and slides to the next

private:
    void Build();
    QStringList m_labels, m_badges;
    int m_chosen = 0;
};
