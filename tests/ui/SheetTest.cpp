#include "tests/support/Game.h"

struct Sheet : GameTest {};

TEST_F(Sheet, Draw)
{
    ASSERT_TRUE(open("UIPanel_WidgetSheet"));
    run(1);
    picture("sheet");
    for (int i = 1; i < 4; ++i) {
        click(findItem(stage().canvas, QString("tabs/tab%1").arg(i)));
        run(1);
        picture(QString("sheet%1").arg(i));
    }
    for (const QString name : { "play", "leave" }) {
        click(findItem(stage().canvas, "home/" + name));
        run(1);
        picture("sheet_" + name);
        click(findItem(stage().canvas, name == "play" ? "collect" : "stay"));
        run(1);
    }
    EXPECT_EQ(logged.join("\n").toStdString(), "");
}

TEST_F(Sheet, Shapes)
{
    stage().window.resize(540, 1200);
    ASSERT_TRUE(open("UIPanel_WidgetSheet"));
    run(1);
    picture("tall");
    stage().window.resize(800, 1080);
    run(1);
    picture("wide");
    stage().window.resize(540, 1080);
    stage().setInsets({ 0, 60, 0, 30 });
    run(1);
    picture("notch");
    click(findItem(stage().canvas, "tabs/tab3"));
    run(1);
    picture("notch3");
}
