// An advert pays once, whenever the phone ends the program.
#include "tests/journeys/Player.h"
#include <gtest/gtest.h>

TEST(Advert, PaysOnceOrNotAtAllWheneverTheGameIsKilled)
{
    Player player;
    player.ask("mmSetIntValue", { "Currency_Energy", 500 }); // so much that none grows back
    player.wait(.1);
    player.kill();
    player.start();
    player.comeHome();
    const auto killed = [&] {
        player.kill();
        player.start();
        player.comeHome();
        player.wait(1);
        return player.ask("mmGetIntValue", { "Currency_Energy", 0 }).toQString().toInt();
    };
    const auto watch = [&](double seconds) {
        player.command("show UIPanel_TopPopup");
        player.wait(2);
        player.touch("UIPanel_TopPopup/watch");
        player.wait(seconds);
    };
    int energy = killed();
    const int reward = 50;
    watch(2);
    EXPECT_EQ(killed(), energy) << "while it ran";
    watch(6);
    EXPECT_EQ(killed(), energy) << "nobody has closed it";
    watch(2);
    player.touch("UIPanel_PhoneAdvert/close");
    player.wait(3);
    EXPECT_EQ(killed(), energy) << "closed early";
    for (const double moment : { .1, 1., 4. }) {
        watch(6);
        player.touch("UIPanel_PhoneAdvert/yes");
        player.wait(moment);
        EXPECT_EQ(killed(), energy += reward) << moment;
    }
    player.quit();
}
