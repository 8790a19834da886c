/*
 * Puts many drawing items side by side into one scene, runs it for a moment and takes a picture;
 * beyond the building of the scene, nothing about the look is checked.
 */
#include "engine/Burst.h"
#include "engine/Dimmer.h"
#include "engine/Label.h"
#include "tests/support/Game.h"
struct GalleryTest : GameTest {};
TEST_F(GalleryTest, All)
{
    // In the repeater the index gives column and row: for 5 these are 5 % 3 = 2 and floor(5 / 3) =
    // 1, so x is 860 and y 1430. The model's 9 has to match the number of sources.
    auto* all = fromText(R"(Rectangle { width: 1080; height: 2160; color: "#8fd3f4"
 Picture { x: 20; y: 20; width: 150; height: 150; source: "1f34e" }
 Picture { x: 190; y: 20; width: 150; height: 150; source: "1f34e"; grey: true }
 Picture { x: 360; y: 20; width: 150; height: 150; source: "1f34e"; tint: "#8080ff" }
 Picture { x: 530; y: 20; width: 150; height: 150; source: "1f34e"; opacity: 0.4 }
 MaskedPicture { x: 700; y: 20; width: 150; height: 150; source: "1f431"; radius: 75 }
 MaskedPicture { x: 870; y: 20; width: 150; height: 150; source: "1f550"; fill: 0.7 }
 Label { x: 20; y: 200; text: "<b>Bob</b> & 'Eve'"; px: 60; weight: Font.Bold }
 Label { x: 20; y: 280; styled: true; text: "Pay 25 <img src='qrc:/pictures/1fa99.webp' width='48' height='48' align='middle'> now, <font color='#c00000'>red</font> <b>bold</b>" }
 Label { x: 20; y: 350; width: 500; lines: 2; text: "A long name that has to be cut to a box of two lines because it never ends at all" }
 Label { x: 560; y: 350; width: 480; shrinks: true; lines: 1; text: "Too long for one line but it shrinks" }
 Label { x: 560; y: 420; width: 480; height: 100; align: Qt.AlignRight | Qt.AlignBottom; text: "right, at the foot" }
 Label { objectName: "typed"; x: 20; y: 480; width: 500; text: "Typewriter keeps its lines while it runs on 🍎 and on & on, \"always\" the same" }
 Label { x: 20; y: 700; width: 1040; text: "English Español Français Português Türkçe ğışİ Polski łąęż Русский Ёжик 한국어 레벨 日本語 直す 简体中文 直 繁體中文 體 Ελλ ∞ ✕ ★ 🍎" }
 Burst { objectName: "burst"; x: 540; y: 1150 }
 Repeater { model: 9; Picture { x: 560 + index % 3 * 150; y: 1300+Math.floor(index / 3) * 130; width: 130; height: 130; source: ["1f352","1f353","1f34b","1f347","1f349","1f34c","1f350","1f351","1f34d"][index] } }
 Dimmer { objectName: "dim"; y: 1250; width: 1080; height: 910 } })");
    // Ends the test if the scene can't be built, since the searches below need it.
    ASSERT_TRUE(all);
    // Counted from the dimmer's top at y 1250, the second window begins at 560, 1300, just where
    // the first of the nine pictures stands.
    findItem<Dimmer>(all, "dim")->setWindows({ { { 100, 100, 300, 200 }, 30, 1 }, { { 560, 50, 150, 150 }, 75, 1 }, { { 700, 300, 200, 150 }, 20, .5 } });
    findItem<Burst>(all, "burst")->play(60);
    findItem<Label>(all, "typed")->type(30);
    // At 30 letters a second about 27 are out by now, so the picture catches the typed label in
    // the middle of its text.
    run(.9);
    picture("gallery");
    run(.2);
}
