// A box to tick. In a group only one is ticked, and a tap on that one changes nothing.
//
//   UI_CheckBoxGroup { id: sizes }
//   UI_CheckBox { id: small; group: sizes } UI_CheckBox { id: large; group: sizes; isChecked: false }
//
//   large->onValueChanged = [this](bool on) { … };
#pragma once
#include "ui/widgets/controls/UI_CheckBoxGroup.h"
#include "ui/widgets/controls/UiClickable.h"
#include "ui/widgets/paint/UiPainted.h"

class UiPart;

class UI_CheckBox : public TouchItem {
    Q_OBJECT
    LOOK(QString, checkedSprite, SetCheckedSprite) // own pictures, in place of the game's box
    LOOK(QString, unCheckedSprite, SetUnCheckedSprite)
    REF_OPT(QQuickItem, figure) // shown in place of the box, with the states "checked" and "unchecked"
    Q_PROPERTY(bool isChecked READ isChecked WRITE Set NOTIFY turned)
    Q_PROPERTY(UI_CheckBoxGroup* group READ group WRITE SetGroup)
public:
    explicit UI_CheckBox(QQuickItem* parent = nullptr);
    std::function<void(bool)> onValueChanged; // called whoever turns it: the player, code or the group

    bool isChecked() const { return m_isChecked; }
    void Set(bool value) { Set(value, true); }
    void Set(bool value, bool sendEvent);
    UI_CheckBoxGroup* group() const { return m_group; }
    void SetGroup(UI_CheckBoxGroup* group);

    bool contains(const QPointF& point) const override { return IsInReach(this, point); }

signals:
    void lookChanged();
    void turned();

protected:
    void onEnabled() override;
    void onDisabled() override;
    void onHeld(bool held) override;
    bool takesClick() override;
    void geometryChange(const QRectF& now, const QRectF& before) override;

private:
    void Refresh();
    UiPart* const m_face;
    bool m_isChecked = true;
    QPointer<UI_CheckBoxGroup> m_group;
};
