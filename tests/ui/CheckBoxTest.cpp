/*
 * Ticks boxes by touch and by code and compares what they report with what they show. The fixture
 * loads its page from QML, finds the group in it and then hooks the three named boxes up to told,
 * which collects their reports in order. A fourth box stands alone, without a report. The last
 * test makes a box of its own.
 */
#include "tests/support/Game.h"
#include "ui/widgets/controls/UI_CheckBox.h"
#include "ui/widgets/controls/UI_CheckBoxGroup.h"

struct CheckBoxes : GameTest {
    CheckBoxes()
    {
        // Hooked up once the page is loaded, so the tick that "a" gets in the QML isn't in told.
        for (const char* name : { "a", "b", "c" })
            box(name)->onValueChanged = [=, this](bool on) { told << QString(name) + (on ? "+" : "-"); };
    }
    QQuickItem* panel = fromText(R"(UiFrame { x: 140; y: 300; width: 800; height: 620
        UI_CheckBoxGroup { id: group }
        component Line: Row { property alias text: label.text; property alias box: box; spacing: 30
            UI_CheckBox { id: box; objectName: "box"; isChecked: false }
            UiText { id: label; anchors.verticalCenter: parent.verticalCenter } }
        Column { x: 80; y: 70; spacing: 36
            Line { objectName: "a"; text: "Small letters"; box.group: group; box.isChecked: true }
            Line { objectName: "b"; text: "Large letters"; box.group: group }
            Line { objectName: "c"; text: "Huge letters"; box.group: group }
            UI_CheckBox { objectName: "alone" } } })");
    UI_CheckBox* box(const QString& line) { return findItem<UI_CheckBox>(panel, line + "/box"); }
    // Reads panel, so it must stay declared below it.
    UI_CheckBoxGroup* group = panel->findChild<UI_CheckBoxGroup*>();
    QStringList told;
};

TEST_F(CheckBoxes, OneOfAGroupIsTicked)
{
    click(box("b"));
    // The old box reports before the new one. A second click on the ticked box then changes
    // nothing and reports nothing.
    EXPECT_EQ(told, QStringList({ "a-", "b+" }));
    click(box("b"));
    EXPECT_EQ(told.size(), 2);
    EXPECT_EQ(group->ActiveToggles(), QList { box("b") });
    run(.4);
    picture("checkboxes");

    panel->setVisible(false); // a box that nobody sees changes no other
    box("c")->Set(true);
    EXPECT_TRUE(box("b")->isChecked());
    panel->setVisible(true);
    EXPECT_EQ(group->ActiveToggles().size(), 1);
    group->SetAllTogglesOff();
    EXPECT_TRUE(group->ActiveToggles().isEmpty());
}

TEST_F(CheckBoxes, AGroupMayAllowSeveral)
{
    group->setProperty("allowSwitchOff", true);
    click(box("b"));
    click(box("c"));
    // "a" is still ticked from the QML: 1 + 2 = 3.
    EXPECT_EQ(group->ActiveToggles().size(), 3);
    EXPECT_EQ(told, QStringList({ "b+", "c+" }));
}

TEST_F(CheckBoxes, ABoxMovesToAnotherGroup)
{
    UI_CheckBoxGroup other;
    box("a")->SetGroup(&other);
    box("b")->SetGroup(&other);
    // "c" is alone in the old group by now, so "a" keeps its tick until "b", in the new group with
    // it, is clicked.
    click(box("c"));
    EXPECT_TRUE(box("a")->isChecked());
    click(box("b"));
    EXPECT_EQ(told, QStringList({ "c+", "a-", "b+" }));
}

TEST_F(CheckBoxes, ATapAtItsEdgeTurnsOneOver)
{
    auto* alone = findItem<UI_CheckBox>(panel, "alone");
    // 8 units left of the box. Worked out before the press, as a shrunken box would map it
    // elsewhere.
    const QPointF edge = alone->mapToItem(stage().canvas, QPointF(-8, 40));
    press(edge);
    run(.4); // the box shrinks under the finger
    release(edge);
    EXPECT_FALSE(alone->isChecked());
    click(alone);
    EXPECT_TRUE(alone->isChecked());
}

TEST_F(CheckBoxes, AFigureShowsTheStateInPlaceOfTheBox)
{
    auto* bell = qobject_cast<UI_CheckBox*>(fromText(R"(UI_CheckBox { figure: bell
        Item { id: bell; width: 84; height: 84
            states: [State { name: "checked" }, State { name: "unchecked" }] } })"));
    EXPECT_EQ(bell->figure->state(), "checked");
    click(bell);
    EXPECT_EQ(bell->figure->state(), "unchecked");
}
