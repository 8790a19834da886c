#include "engine/scene/Touch.h"
#include "engine/sound/Sound.h"
#include "sdk/core/sound/AudioService.h"
#include "sdk/core/sound/AudioSystem.h"
#include "tests/support/Game.h"

using namespace Quelto;

// Gives every sound a length of two seconds, which the last test counts on, and keeps the latest
// music volume.
struct Ear : SilentSound {
    double musicVolume = 1;
    void setVolume(double, double music) override { musicVolume = music; }
    double length(const QString&) const override { return 2; }
};

struct AudioTest : GameTest {
    // setSound() takes ownership, so this pointer is for looking only and must not be deleted
    // here.
    Ear* ear = new Ear;
    AudioTest() { setSound(std::unique_ptr<Sound>(ear)); }
};

TEST_F(AudioTest, OnlyWhatCanBeHeardIsPlayed)
{
    AudioSystem::PlayOnce("Button", .5);
    AudioSystem::PlayOnce("Button", 0);
    AudioSystem::PlayOnce("", 1);
    EXPECT_EQ(ear->played, QStringList { "Button" });
    const int rain = AudioSystem::PlayLoop("complete", 1);
    EXPECT_EQ(ear->held, QStringList { "complete" });
    AudioSystem::StopLoop(rain);
    AudioSystem::StopLoop(AudioSystem::PlayLoop("", 1));
    // One empty entry is left after both loops, not two.
    EXPECT_EQ(ear->held, QStringList { "" });
}

TEST_F(AudioTest, TheServiceIsOffUntilItIsStarted)
{
    auto& service = AudioService::Instance();
    auto* button = qobject_cast<TouchItem*>(
        fromText("TouchItem { width: 200; height: 200; AudioButtonComponent { soundName: 'Click' } }"));
    ASSERT_TRUE(button);
    button->onClick = [] {};
    const auto playAll = [&] {
        service.PlaySound("Click");
        service.PlayMusic("homeBgm");
        click(button);
    };
    playAll();
    EXPECT_EQ(ear->played, QStringList());
    EXPECT_EQ(ear->looping, "");

    service.Initialize();
    // An empty name doesn't replace the music that is remembered.
    service.PlayMusic("");
    EXPECT_EQ(ear->looping, "sounds/homeBgm.wav"); // the music that was asked for before Initialize()
    service.OnMusicActiveChanged(false);
    EXPECT_EQ(ear->looping, "");
    service.OnMusicActiveChanged(true);
    EXPECT_EQ(ear->looping, "sounds/homeBgm.wav");
    playAll();
    // One "Button" comes from PlaySound("Click") and one from the button's own component: both go
    // through the service, which plays "Click" under that name.
    EXPECT_EQ(ear->played, QStringList({ "Button", "Button" }));
    service.PlaySound("Nothing");
    service.OnSoundActiveChanged(false);
    playAll();
    EXPECT_EQ(ear->played.size(), 2);
}

TEST_F(AudioTest, TheServiceKeepsItsVolumeToItsOwnMusic)
{
    auto& service = AudioService::Instance();
    service.Initialize();
    EXPECT_EQ(ear->musicVolume, 1); // the service hasn't played anything yet
    service.PlayMusic("homeBgm");
    EXPECT_EQ(ear->musicVolume, .28);
    service.OnMusicActiveChanged(false);
    // A volume set while the music is off is kept and reaches the loudspeaker when the music is
    // switched on again.
    service.SetMusicVolume(.5);
    EXPECT_EQ(ear->musicVolume, .28);
    service.OnMusicActiveChanged(true);
    EXPECT_EQ(ear->musicVolume, .5);
    service.PauseMusic();
    // New music doesn't end the pause, so the volume stays 0 until ResumeMusic() brings back .5.
    service.PlayMusic("complete");
    EXPECT_EQ(ear->musicVolume, 0);
    service.ResumeMusic();
    EXPECT_EQ(ear->musicVolume, .5);
}

TEST_F(AudioTest, TheServiceKnowsWhatIsHeard)
{
    auto& service = AudioService::Instance();
    service.Initialize();
    service.PlaySound("Click");
    run(1);
    EXPECT_TRUE(service.IsPlayingSound("Click"));
    EXPECT_FALSE(service.IsPlayingSound("Reward"));
    // 2.1 seconds have passed in all, just over the two that Ear gives as the length.
    run(1.1);
    EXPECT_FALSE(service.IsPlayingSound("Click"));
}
