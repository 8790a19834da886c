// One of several tabs: what the tabs inside a panel and the main menu's bar have in common. Each tab is an item of its
// own ("tab0", "tab1", …), so that its touch area and badge move with it.
#pragma once
#include "ui/widgets/controls/UiClickable.h"
#include "ui/widgets/paint/UiPainted.h"

class Picture;
class UiDot;
class UiPart;
class UiTitle;

struct UiTab : UiClickable {
    explicit UiTab(QQuickItem* parent);

    UiPart* const line; // parts the tab from the one on its left
    Picture* const icon;
    UiTitle* const label;
    UiDot* const badge;
    double share = 0; // how far this tab is the chosen one, 0 to 1
};

class UiChoice : public Node {
    Q_OBJECT
    LOOK(QStringList, labels, SetLabels)
    LOOK(QStringList, badges, SetBadges) // by index; empty: no badge
    Q_PROPERTY(int chosen READ chosen WRITE Choose NOTIFY chosenChanged)
public:
    explicit UiChoice(QQuickItem* parent = nullptr);
    int chosen() const { return m_chosen; }
    void Choose(int index);
    void Lean(double place); // 2.4: the finger is on the way from tab 2 to tab 3. Choose() ends it
    void SetBadge(int index, const QString& text);
    std::function<void(int)> onChange; // the player chose another tab

signals:
    void lookChanged();
    void chosenChanged();

protected:
    virtual void Arrange() = 0; // places tabs and plate as the shares say
    void geometryChange(const QRectF& now, const QRectF& before) override;

    std::vector<UiTab*> tabs;
    UiPart* const plate; // lies under the chosen tab and slides to the next

private:
    void Refresh();
    UiTab* NewTab(int index);
    int m_chosen = 0;
    bool m_leans = false;
};
