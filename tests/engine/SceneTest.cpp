/*
 * Checks the life of scene items from template to release: the order of their hooks, the lines
 * logged for faulty templates and throwing hooks, the search by name or point, the change of
 * parent, and destruction. Many tests build a scene with fromText() or probe() and compare what
 * the probes wrote down. destroyItem() tells onDisabled and onDestroyed and detaches the item at
 * once, but frees it at the end of the frame, so a pointer to it holds until the next tick() and
 * no longer.
 */
#include "engine/wiring/Guard.h"
#include "engine/wiring/Single.h"
#include "tests/engine/Probe.h"
#include "tests/support/Game.h"
#include <QTemporaryDir>

struct SceneTest : GameTest {
    ~SceneTest() override
    {
        Probe::reaction = {};
        Probe::heard.clear();
    }
    Probe* probe(const QByteArray& name = "a")
    {
        return static_cast<Probe*>(fromText("Probe { objectName: '" + name + "' }"));
    }
};

TEST_F(SceneTest, HooksTellALife)
{
    auto* item = probe();
    EXPECT_EQ(Probe::take(), "a.onCreated a.onEnabled");
    loop().tick(0.001);
    loop().tick(0.001);
    EXPECT_EQ(Probe::take(), "a.onStart a.onTick a.onLate a.onTick a.onLate");
    stage().canvas->setVisible(false); // hides the item with its parent
    loop().tick(0.001);
    stage().canvas->setVisible(true);
    EXPECT_EQ(Probe::take(), "a.onDisabled a.onEnabled");
    loop().tick(0.001);
    // onStart comes once in a life, not at each showing.
    EXPECT_EQ(Probe::take(), "a.onTick a.onLate");
    destroyItem(item);
    destroyItem(item);
    // The item is detached but stays in memory until the tick below; neither the second
    // destroyItem() nor this call may wake a hook.
    item->setVisible(true);
    loop().tick(0.001);
    loop().tick(0.001);
    EXPECT_EQ(Probe::take(), "a.onDisabled a.onDestroyed");
}

TEST_F(SceneTest, AHiddenItemStartsWhenItIsShown)
{
    auto* item = fromText("Probe { objectName: 'a'; visible: false }");
    loop().tick(0.001);
    EXPECT_EQ(Probe::take(), "a.onCreated");
    // The item is enabled after this frame's ticks have run, so onStart waits for the next tick,
    // which also brings the one onTick.
    loop().atEndOfFrame([&] { item->setVisible(true); });
    loop().tick(0.001);
    loop().tick(0.001);
    EXPECT_EQ(Probe::take(), "a.onEnabled a.onStart a.onTick a.onLate");
}

TEST_F(SceneTest, ABehaviourActsOnItsItem)
{
    auto* item = fromText("Item { id: item; Spinner { axis: item } }");
    run(1);
    EXPECT_NEAR(item->rotation(), 90, 1e-6);
    item->setVisible(false);
    run(1);
    EXPECT_NEAR(item->rotation(), 90, 1e-6);
}

TEST_F(SceneTest, AFaultyTemplateIsOneClearLine)
{
    // The second case sets a reference to null, which counts as missing, and declares a property
    // of its own, after which the log must still name NeedyProbe.
    const struct {
        const char *qml, *says;
    } cases[] {
        { "NeedyProbe { close: c; TouchItem { id: c } }", ": QML NeedyProbe: reference list is missing" },
        { "NeedyProbe { property int own; list: null; close: c; TouchItem { id: c } }",
            ": QML NeedyProbe: reference list is missing" },
        { "Item { Spinner {} }", ": QML Spinner: reference axis is missing" },
        { "Item { required property int size }", " Required property size was not initialized" },
        { "Item { Unheard {} }", " Unheard is not a type" },
        { "QtObject {}", ": its root is not an item" },
    };
    for (const auto& [qml, says] : cases) {
        SCOPED_TRACE(qml);
        logged.clear();
        EXPECT_EQ(fromText(qml), nullptr);
        ASSERT_EQ(logged.size(), 1) << logged.join('\n').toStdString();
        EXPECT_TRUE(logged[0].contains("test.qml") && logged[0].endsWith(says)) << logged[0].toStdString();
        run(.1);
    }
    // References are checked before onCreated, so a refused probe has told no hook and leaves
    // nothing on the canvas.
    EXPECT_EQ(Probe::take(), "");
    EXPECT_TRUE(stage().canvas->childItems().isEmpty());

    logged.clear();
    EXPECT_TRUE(fromText("NeedyProbe { list: l; close: c; Item { id: l } TouchItem { id: c } }"));
    EXPECT_TRUE(logged.isEmpty());
}

TEST_F(SceneTest, AFaultyPartDoesNotTakeItsMakerAlong)
{
    QQuickItem* part = nullptr;
    Probe::reaction = [&](Probe& maker, const QString& hook) {
        if (maker.objectName() == "a" && hook == "onCreated")
            part = fromText("NeedyProbe {}");
    };
    EXPECT_TRUE(probe());
    EXPECT_FALSE(part);
    // list and close are missing, while banner is optional. The faulty part yields null, but its
    // maker, in the midst of onCreated, lives on.
    EXPECT_EQ(logged.size(), 2) << "one line for each reference";
}

TEST_F(SceneTest, ATemplateMayBearTheNameOfItsClass)
{
    const QTemporaryDir folder;
    const auto write = [&](const QString& name, const QByteArray& root) {
        QFile file(folder.filePath(name));
        ASSERT_TRUE(file.open(QFile::WriteOnly));
        // The import of the folder itself lets Probe in Sheet.qml mean the Probe.qml beside it,
        // rather than the registered class.
        file.write("import QtQuick\nimport Vantorel\nimport \".\"\n" + root);
    };
    write("Probe.qml", "Probe { width: 77 }");
    write("Sheet.qml", "Item { Probe { objectName: 'a' } }");
    QQmlComponent sheet(&stage().templates, QUrl::fromLocalFile(folder.filePath("Sheet.qml")));
    auto* item = instantiate(sheet, stage().canvas);
    ASSERT_TRUE(item);
    ASSERT_TRUE(findItem<Probe>(item, "a"));
    EXPECT_EQ(findItem<Probe>(item, "a")->width(), 77) << "the template, not the bare class";
}

TEST_F(SceneTest, EveryHookMayFail)
{
    Probe::reaction = [](Probe& probe, const QString& hook) {
        if (probe.objectName() == "bad")
            throw std::runtime_error(qPrintable("no " + hook));
    };
    auto* bad = fromText("FixedProbe { objectName: 'bad' }");
    auto* good = probe("good");
    // A whole fixed step, so that onFixed is due as well.
    loop().tick(Loop::fixedStep);
    destroyItem(bad);
    destroyItem(good);
    // An int is no std::exception, so there is no message to quote in the log.
    loop().atEndOfFrame([] { throw 1; });
    loop().tick(0.001);
    EXPECT_TRUE(stage().canvas->childItems().isEmpty());
    QStringList expected;
    for (const char* hook :
        { "onCreated", "onEnabled", "onStart", "onFixed", "onTick", "onLate", "onDisabled", "onDestroyed" })
        expected << QString("fault in FixedProbe's %1: no %1").arg(hook);
    expected << "fault in end of frame: unknown exception";
    EXPECT_EQ(logged, expected);
    // A plain Probe does not note onFixed, so the neighbour tells 7 of the 8 hooks; none is lost
    // to the throws beside it.
    EXPECT_EQ(Probe::heard.filter("good").size(), 7);
}

TEST_F(SceneTest, DestroyingTakesAllThatIsSeenInside)
{
    auto* panel = fromText(
        "Probe { objectName: 'a'; Item { objectName: 'coin' } Column { Repeater { model: 3; Probe { objectName: 'cell' "
        "} } }"
        "ListView { width: 500; height: 500; model: 3; delegate: Probe { objectName: 'row'; height: 9 } } }");
    picture();
    auto* guest = probe("guest"); // belongs to the canvas, is seen in the panel
    // setParentItem() changes who shows an item, setParent() who owns it, and destroyItem() must
    // follow both ties. The coin, moved by reparentInPlace(), has neither left and survives.
    guest->setParentItem(panel);
    auto* flyer = probe("flyer"); // belongs to the panel, is seen elsewhere
    flyer->setParent(panel);
    auto* coin = findItem(panel, "coin"); // has moved out for good
    reparentInPlace(coin, stage().canvas);
    const QList<QPointer<QQuickItem>> gone { panel, guest, flyer, findItem(panel, "cell"), findItem(panel, "row") };

    Probe::take();
    destroyItem(panel);
    // The panel, 3 cells, 3 rows, the guest and the flyer make 9.
    EXPECT_EQ(Probe::heard.filter("onDisabled").size(), 9);
    EXPECT_EQ(Probe::heard.filter("onDestroyed").size(), 9);
    EXPECT_FALSE(stage().canvas->childItems().contains(panel)) << "detached at once";
    for (const auto& item : gone)
        EXPECT_TRUE(item) << "but freed at the end of the frame only";
    loop().tick(0.001);
    for (const auto& item : gone)
        EXPECT_FALSE(item);
    EXPECT_EQ(stage().canvas->childItems(), QList<QQuickItem*>({ coin }));
}

// Qt walks the list of children while it hides them: an item that left the list then would hide its neighbour from Qt.
TEST_F(SceneTest, ItemsMayDestroyThemselvesWhenHidden)
{
    auto* panel = fromText("Item { TouchItem { objectName: 'touch'; width: 100; height: 100 } Probe { objectName: 'a' }"
                           "Probe { objectName: 'b' } Probe { objectName: 'c' } }");
    auto* touched = findItem<TouchItem>(panel, "touch");
    // Hiding the panel cancels the touch begun below, so this item too destroys itself while the
    // children are being hidden.
    touched->onCancel = [=] { destroyItem(touched); };
    Probe::reaction = [](Probe& probe, const QString& hook) {
        if (hook == "onDisabled" && probe.objectName() != "c")
            destroyItem(&probe);
    };
    press({ 50, 50 });
    Probe::take();
    panel->setVisible(false);
    // c must be told although a and b destroyed themselves ahead of it; after the tick it is the
    // one child left.
    EXPECT_EQ(Probe::heard.filter("onDisabled"), QStringList({ "a.onDisabled", "b.onDisabled", "c.onDisabled" }));
    loop().tick(0.001);
    EXPECT_EQ(panel->childItems().size(), 1);
}

TEST_F(SceneTest, APieceUnderAFingerMayOutliveItsPanel)
{
    auto* panel = fromText("Item { TouchItem { objectName: 'piece'; width: 100; height: 100 } }");
    auto* piece = findItem<TouchItem>(panel, "piece");
    // Runs from within destroyItem(panel), when the touch is cancelled: by leaving the panel at
    // that moment the piece escapes destruction and stays active.
    piece->onCancel = [=] { reparentInPlace(piece, stage().canvas); };
    press({ 50, 50 });
    destroyItem(panel);
    run(.1);
    EXPECT_EQ(stage().canvas->childItems(), QList<QQuickItem*>({ piece }));
    EXPECT_TRUE(piece->isActive());
}

TEST_F(SceneTest, DestroyingIsQuiet)
{
    // The bindings read the parent's width and bottom, so a parent that turned null while the
    // panel is taken down would log an error.
    const auto open = [this](QQuickItem* parent) {
        auto* panel = fromText("Item { width: parent.width; anchors.bottom: parent.bottom; Item { x: parent.width } }");
        panel->setParentItem(parent);
        return panel;
    };
    destroyItem(open(stage().canvas));
    auto* layer = new QQuickItem(stage().canvas);
    open(layer);
    destroyItem(layer);
    run(.1);
    open(stage().canvas);
    // The third way to go, after the panel itself and the layer around it: the whole game is
    // renewed while a panel stands.
    renewSingles();
    EXPECT_EQ(logged, QStringList()) << "bindings to the parent find one to the end";
}

TEST_F(SceneTest, WhatQtDeletesLeavesNoTrace)
{
    auto* panel = fromText(
        "Item { property alias count: cells.model; Repeater { id: cells; model: 3; Probe { objectName: 'a' } } }");
    auto* other = probe("b");
    // Its host is deleted while it waits, so the loop is left with a sequence that it must not
    // carry on.
    loop().startSteps(other, []() -> Steps { co_await WaitSeconds { 9 }; });
    run(.1);
    const QPointer<QQuickItem> cell = findItem(panel, "a");
    // The Repeater replaces its three cells by one new cell, without any call of destroyItem()
    // from here.
    panel->setProperty("count", 1);
    delete other;
    Probe::take();
    loop().tick(0.001);
    EXPECT_EQ(Probe::take(), "a.onStart a.onTick a.onLate") << "the list's one new cell";
    EXPECT_FALSE(cell);
}

TEST_F(SceneTest, FindsItemsByNameAndPath)
{
    auto* root
        = fromText("Item { objectName: 'root'; Item { Item { objectName: 'deep'; Item { objectName: 'label' } } }"
                   "Row { objectName: 'row'; Repeater { model: 2; Item { objectName: 'cell' + index; Item { "
                   "objectName: 'label' } } } } }");
    // The scene has three labels, so the name above a find tells which one was met; the bare name
    // gives the first, deep's.
    const auto nameAbove = [&](const char* path) {
        const auto* found = findItem(root, path);
        return found ? found->parentItem()->objectName() : "none";
    };
    EXPECT_EQ(nameAbove("cell1/label"), "cell1");
    EXPECT_EQ(nameAbove("row/cell0/label"), "cell0");
    EXPECT_EQ(nameAbove("label"), "deep");
    // A path narrows the search: deep exists, but not inside row.
    EXPECT_EQ(nameAbove("row/deep"), "none");
    EXPECT_EQ(nameAbove("nobody/label"), "none");
    EXPECT_EQ(findItem(root, ""), root);
    // row is there but is no Probe, which gives null rather than a pointer of the wrong type.
    EXPECT_EQ(findItem<Probe>(root, "row"), nullptr);
}

TEST_F(SceneTest, ItemsUnderAPointAreThoseTheFingerMeets)
{
    auto* root = fromText(R"(Item {
        width: 1080; height: 1000
        component Spot: TouchItem { width: 100; height: 100 }
        Spot { objectName: 'raised'; z: 1 }
        Spot { objectName: 'parent'; Spot { objectName: 'behind'; z: -1 } Spot { objectName: 'child' } }
        Spot { objectName: 'clear'; opacity: 0 }
        Spot { objectName: 'hidden'; visible: false }
        Spot { objectName: 'off'; enabled: false }
        Item { width: 50; height: 50; clip: true; Spot { objectName: 'cut' } }
        Rectangle { objectName: 'picture'; width: 100; height: 100 }
    })");
    const auto under = [&](QPointF point) {
        QStringList names;
        QList<QQuickItem*> passed; // each lets the next touch through
        // An item without mouse buttons lets touches through, so the next call finds the one
        // beneath it. The buttons are given back afterwards, ready for the next point.
        while (auto* item = itemUnder(root, stage().canvas->mapToScene(point))) {
            names << item->objectName();
            passed << item;
            item->setAcceptedMouseButtons(Qt::NoButton);
        }
        for (auto* item : passed)
            item->setAcceptedMouseButtons(Qt::LeftButton);
        return names;
    };
    // From front to back: z 1 wins, later siblings lie over earlier ones, and z -1 puts behind
    // under its own parent. Opacity 0 still catches touches; hidden, disabled and clipped spots
    // and the plain Rectangle do not.
    EXPECT_EQ(under({ 75, 75 }), QStringList({ "raised", "clear", "child", "parent", "behind" }));
    EXPECT_EQ(under({ 25, 25 }), QStringList({ "raised", "cut", "clear", "child", "parent", "behind" }));
    EXPECT_EQ(under({ 150, 75 }), QStringList());
}

TEST_F(SceneTest, ReparentingKeepsThePlaceOnTheScreen)
{
    auto* root = fromText(R"(Item {
        width: 1080; height: 2160
        Item { x: 100; y: 50; width: 300; height: 300; scale: 2; rotation: 30
            Item { objectName: 'piece'; x: 20; y: 30; width: 60; height: 40; scale: .5; rotation: 15; transformOrigin: Item.BottomLeft } }
        Item { objectName: 'plain' }
        Item { objectName: 'bent'; x: 500; y: 900; width: 200; height: 100; scale: .3; rotation: -70; Item {} }
        Item { objectName: 'growing'; scale: 0 }
    })");
    auto* piece = findItem(root, "piece");
    const auto corners = [&] {
        // Three corners settle place, size, angle and mirroring, so a change in one of these shows
        // up.
        return QPolygonF { piece->mapToScene({ 0, 0 }), piece->mapToScene({ 60, 0 }), piece->mapToScene({ 60, 40 }) };
    };
    const auto before = corners();
    // Both moves are measured against the first corners, so errors would add up; the way from bent
    // to plain also has to undo scale .3 and rotation -70.
    for (const char* name : { "bent", "plain" }) {
        auto* parent = findItem(root, name);
        reparentInPlace(piece, parent);
        EXPECT_EQ(parent->childItems().last(), piece);
        const auto after = corners();
        for (int i = 0; i < 3; ++i)
            EXPECT_LT(QLineF(after[i], before[i]).length(), 1e-6) << name << " corner " << i;
    }
    // Keeping the size on the screen would take a division by the parent's scale of 0.
    reparentInPlace(piece, findItem(root, "growing"));
    EXPECT_TRUE(std::isfinite(piece->scale())) << "a panel that pops up begins at scale 0";
}

struct LastWord { // made after the stage, as most singles are
    int called = 0;
    ~LastWord() { alive = false; }
    LastWord() { alive = true; }
    static inline bool alive = false;
};

TEST_F(SceneTest, TheGameCanBeThrownAwayWithItsSceneStanding)
{
    probe();
    fromText("ListView { width: 500; height: 500; model: 9; delegate: Text { text: index } }");
    auto* owner = probe("owner");
    probe("flyer")->setParent(owner); // stands beside its owner, and dies with it
    auto& first = single<LastWord>();
    int found = 0;
    Probe::reaction = [&](Probe&, const QString& hook) {
        if (hook == "onDestroyed")
            found = &single<LastWord>() == &first && stage().canvas->window();
    };
    loop().startSteps(nullptr, []() -> Steps { co_await WaitSeconds { 9 }; });
    renewSingles();
    EXPECT_TRUE(found) << "the scene goes first";
    EXPECT_FALSE(LastWord::alive);
    EXPECT_TRUE(stage().canvas->childItems().isEmpty());
    EXPECT_TRUE(probe()) << "and a new one can be built";
}
