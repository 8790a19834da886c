/*
 * Checks how assets are found, instantiated and kept in memory. The catalog turns a name or
 * address and a kind into an asset, while the loader counts references on top of it: loads,
 * instances and applied pictures each take one, and Release gives one back and returns true when
 * it was the last. Many checks therefore call Release just to learn whether a reference was left,
 * which also uses it up. After items are destroyed the tests let some time run, so that their
 * references are returned first.
 */
#include "engine/drawing/Picture.h"
#include "sdk/core/content/AssetLoaderService.h"
#include "sdk/core/content/ContentCatalogSystem.h"
#include "tests/support/Game.h"

using namespace Quelto;

struct ContentTest : GameTest {
    AssetLoaderService& loader = AssetLoaderService::Instance();
    ContentCatalogSystem& content = ContentCatalogSystem::Instance();

    qint64 lastLook = 0;
    // Paints the picture and compares its cache key with that of the call before; a picture
    // decoded anew has another key. Each call sets the key for the next comparison, so the first
    // one only prepares, and calls in a row must use the same address.
    bool isHeld(const QString& address) // the picture that was painted before is still in memory
    {
        const qint64 look = pictureOf({ address, { 50, 50 } }).cacheKey();
        return std::exchange(lastLook, look) == look;
    }
    // A promise that is still pending gives "none" as well, so this shows the lack of an error,
    // not success.
    template <class T> static QString faultOf(const Promise<T>& promise)
    {
        return promise.State() == Statuses::Rejected ? promise.Error().Message() : "none";
    }
};

TEST_F(ContentTest, AssetsAreFoundByAddressOrNameAndKind)
{
    struct Case {
        const char* name;
        Asset::Type type;
        const char* address; // empty: not found
    };
    // The kind is part of the search: Button is found as a sound but not as a sprite, while Any
    // takes the template without being told its kind.
    for (const auto& [name, type, address] : {
             Case { "1fa99", Asset::Sprite, "pictures/1fa99.webp" },
             Case { "Items[Blender_4]", Asset::Sprite, "Items[Blender_4]" },
             Case { "Items[Nobody]", Asset::Sprite, "" },
             Case { "tables/items.json", Asset::TextAsset, "tables/items.json" },
             Case { "Button", Asset::AudioClip, "sounds/Button.wav" },
             Case { "Button", Asset::Sprite, "" },
             Case { "UIPanel_WidgetSheet", Asset::Prefab, "templates/UIPanel_WidgetSheet.qml" },
             Case { "UIPanel_WidgetSheet", Asset::Any, "templates/UIPanel_WidgetSheet.qml" },
             Case { "", Asset::Any, "" },
         }) {
        const auto asset = content.LoadAsset(name, type);
        EXPECT_EQ(asset ? asset->address : QString(), address) << name;
        EXPECT_TRUE(!asset || !asset->Bytes().isEmpty()) << name;
    }
}

TEST_F(ContentTest, AnInstanceIsNamedLikeItsTemplate)
{
    auto* panel = content.Instantiate("UIPanel_WidgetSheet", stage().canvas);
    ASSERT_TRUE(panel);
    EXPECT_EQ(panel->objectName(), "UIPanel_WidgetSheet");
    EXPECT_FALSE(content.Instantiate("", stage().canvas));
    EXPECT_EQ(logged, QStringList());

    EXPECT_EQ(faultOf(loader.InstantiatePrefabAsync("UIPanel_WidgetSheet", stage().canvas)), "none");
    EXPECT_EQ(faultOf(loader.InstantiatePrefabAsync("", nullptr)), "InstantiateAsync prefabName Empty!");
    EXPECT_EQ(faultOf(loader.InstantiatePrefabAsync("nobody", nullptr)), "InstantiatePrefab prefab not existed!");
    EXPECT_EQ(
        faultOf(loader.InstantiatePrefabAsync("1fa99", nullptr)), "InstantiateAsync prefab Find not!prefabName:1fa99");
}

TEST_F(ContentTest, ASceneTakesThePlaceOfTheOneBefore)
{
    // The guarded pointer turns null when the item is destroyed, which shows below when the first
    // scene goes.
    QPointer<QQuickItem> first = content.LoadScene("UIPanel_WidgetSheet");
    ASSERT_TRUE(first);
    // A scene that can't be loaded must leave the current one standing. Only the next successful
    // load removes it.
    EXPECT_FALSE(content.LoadScene("nobody"));
    run(.1);
    EXPECT_TRUE(first);
    EXPECT_TRUE(content.LoadScene("UIPanel_WidgetSheet"));
    run(.1);
    EXPECT_FALSE(first);
}

TEST_F(ContentTest, TheLastReferenceReleases)
{
    const QString address = "pictures/1fa99.webp";
    // Loading by name and by address counts for the same asset, so two references are held. The
    // first Release leaves one and returns false, the second frees the picture and returns true.
    loader.LoadAssetFromKey("1fa99", Asset::Sprite);
    loader.LoadAssetAsyncFromKey(address, Asset::Sprite);
    // Only sets the key that the next call compares with, so its result is not checked.
    isHeld(address);
    EXPECT_FALSE(loader.Release(address));
    EXPECT_TRUE(isHeld(address));
    EXPECT_FALSE(loader.Release("Items[Coins_1]")); // its picture is held by others, too
    EXPECT_TRUE(loader.Release("1fa99"));
    EXPECT_FALSE(isHeld(address));
    EXPECT_FALSE(loader.Release(address));
    EXPECT_FALSE(loader.LoadAssetFromKey("1fa99", Asset::AudioClip));
    EXPECT_FALSE(loader.Release(address)); // a load that failed holds nothing
}

TEST_F(ContentTest, InstancesHoldTheirTemplate)
{
    // Each instance made this way holds one reference to the template and gives it back when it is
    // destroyed.
    const auto make = [&] { return loader.InstantiatePrefab("UIPanel_WidgetSheet", stage().canvas, true); };
    auto *first = make(), *second = make();
    destroyItem(first);
    run(.1);
    EXPECT_TRUE(loader.Release("UIPanel_WidgetSheet")); // releases what the second instance holds
    // The reference of this instance was already released above, so its end has none to return. A
    // further instance then takes and returns its own, and nothing is left to release.
    destroyItem(second);
    destroyItem(make());
    run(.1);
    EXPECT_FALSE(loader.Release("UIPanel_WidgetSheet"));

    loader.LoadAssetFromKey("UIPanel_WidgetSheet", Asset::Prefab);
    loader.LoadAssetFromKey("1fa99", Asset::Sprite);
    // Assets that are still referenced survive this sweep: the sprite's one reference can be
    // released afterwards, and the template can still be instantiated.
    loader.RemoveUnUsedAsset();
    EXPECT_TRUE(loader.Release("1fa99"));
    EXPECT_TRUE(make());
}

TEST_F(ContentTest, AnImageGivesItsPictureBack)
{
    auto* image = static_cast<Picture*>(fromText("Picture { width: 50; height: 50 }"));
    loader.ApplySpriteAsync(image, "1fa99");
    EXPECT_EQ(image->source(), "pictures/1fa99.webp");
    // A failed change keeps the old picture, and with it the old reference.
    EXPECT_NE(faultOf(loader.ApplySpriteAsync(image, "nobody")), "none");
    EXPECT_EQ(image->source(), "pictures/1fa99.webp");
    loader.ApplySpriteAsync(image, "1f34e");
    // Applying the second picture has given back the first, and destroying the image gives back
    // the second, so neither Release finds a reference.
    EXPECT_FALSE(loader.Release("1fa99"));
    destroyItem(image);
    run(.1);
    EXPECT_FALSE(loader.Release("1f34e"));
}
