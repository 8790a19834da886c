/*
 * Checks how AssetSystem makes items from names, shows them, places them and gives them back, and
 * that a name it doesn't know yields null.
 */
#include "base/AssetSystem.h"
#include "tests/support/Game.h"

struct AssetSystemTest : GameTest {};

TEST_F(AssetSystemTest, WhatIsSpawnedIsSeenAndGivenBackOnItsOwn)
{
    const auto& assets = AssetSystem::Instance();
    QPointer<QQuickItem> one = assets.SpawnUI("UiPopup", stage().canvas),
                         two = assets.SpawnUI("UiPopup", stage().canvas);
    ASSERT_TRUE(one && two && one != two);
    EXPECT_TRUE(one->isVisible()); // SpawnUI shows what it makes, even a UiPopup, which begins closed
    assets.UnspawnUI(one);
    assets.UnspawnUI(nullptr);
    // Time passes before the check, as the item needn't be gone at once. `one` is a QPointer and
    // turns null when its item is destroyed.
    run(.1);
    EXPECT_FALSE(one);
    EXPECT_TRUE(two);

    const auto* placed = assets.Instantiate("UiField", stage().canvas, { 30, 40 }, 90, .5);
    EXPECT_EQ(placed->position(), QPointF(30, 40));
    EXPECT_EQ(placed->rotation(), 90);
    EXPECT_EQ(placed->scale(), .5);
    const auto* item = assets.Instantiate("Blender_4", stage().canvas);
    ASSERT_TRUE(item && assets.ContainsKey("Blender_4"));
    EXPECT_EQ(item->objectName(), "Blender_4");
    EXPECT_EQ(item->property("source"), "Items[Blender_4]");
    EXPECT_EQ(logged, QStringList());
    // A name can't lead out of its folder by way of a path.
    EXPECT_FALSE(assets.ContainsKey("../Blender_4"));
    EXPECT_FALSE(assets.SpawnUI("Nobody", stage().canvas));
    EXPECT_FALSE(assets.Instantiate("Nobody", stage().canvas, {}, 0, 1));
}
