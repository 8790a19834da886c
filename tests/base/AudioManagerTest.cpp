/*
 * Checks which sounds AudioManager asks for and how loud the music is, without playing any. Ear
 * takes the place of the sound output and remembers the last music volume, beside what SilentSound
 * notes of effects and loops. One test reads the music files themselves instead and looks for
 * gaps, clipping and a click where they begin anew.
 */
#include "base/AudioManager.h"
#include "engine/sound/Sound.h"
#include "tests/support/Game.h"
#include <span>

struct AudioManagerTest : GameTest {
    struct Ear : SilentSound {
        double music = -1;
        void setVolume(double, double newMusic) override { music = newMusic; }
    };
    Ear* ear = new Ear;
    // The output now owns the Ear; `ear` stays only for looking at it and mustn't be deleted.
    AudioManagerTest() { setSound(std::unique_ptr<Sound>(ear)); }
    AudioManager& audio = AudioManager::Instance();
    const double full = audio.audioClipSO.homeBgm.volumn;
};

TEST_F(AudioManagerTest, EveryMomentHasItsSound)
{
    EXPECT_EQ(logged, QStringList()); // each moment without a sound would be logged
    EXPECT_EQ(audio.audioClipSO.Composites.size(), 12);
    EXPECT_FALSE(audio.audioClipSO.levelBgms.isEmpty());
}

TEST_F(AudioManagerTest, MusicGoesOnWithoutAClick)
{
    // A copy, so the two pieces added below don't end up in the game's own list.
    auto pieces = audio.audioClipSO.levelBgms;
    for (const auto& [name, volume] : pieces << audio.audioClipSO.homeBgm << AudioClipData { "filmBgm" }) {
        SCOPED_TRACE(name.toStdString());
        const QByteArray file = catalogue().read(name);
        // Skips the 44 bytes of the WAV header, which are 22 samples of 16 bits.
        const std::span samples(reinterpret_cast<const qint16*>(file.constData()) + 22, (file.size() - 44) / 2);
        // Left and right samples alternate at 32000 a second each, so a second has 64000 samples.
        const size_t second = 2 * 32000, end = samples.size();
        ASSERT_GT(end, 10 * second);
        const auto [lowest, highest] = std::minmax_element(samples.begin(), samples.end());
        EXPECT_GT(*lowest, -32000);
        EXPECT_LT(*highest, 32000);
        // Each stretch of five seconds needs a peak above 500, or the music has a hole.
        for (size_t from = 0; from + 5 * second < end; from += 5 * second)
            EXPECT_GT(*std::max_element(&samples[from], &samples[from + 5 * second]), 500) << from / second << " s";
        const auto kink = [&](size_t at) { // how abruptly the left side's wave changes there
            // Steps of 2 stay on the left side, and the remainder leads from the end back to the
            // beginning, as in a loop. The sum is 0 for a level or evenly rising wave, while a
            // jump as in 0, 0, 100, 100 gives 200.
            const auto sample = [&](size_t next) { return samples[(at + 2 * next) % end]; };
            return std::abs(sample(0) - 3 * sample(1) + 3 * sample(2) - sample(3));
        };
        double sum = 0;
        for (size_t at = end - second / 10; at < end + second / 10; at += 2)
            sum += std::pow(kink(at), 2);
        const double usual = std::sqrt(sum / (second / 10.));
        // These three are the places whose four samples lie on both sides of the seam. They are
        // compared with the usual kink within a tenth of a second around it; the 1 leaves room
        // where that is almost silent.
        EXPECT_LT(std::max({ kink(end - 6), kink(end - 4), kink(end - 2) }), 4 * usual + 1) << "where it begins anew";
    }
}

TEST_F(AudioManagerTest, EffectsObeyTheirSwitch)
{
    audio.PlayEffect(&AudioClipSO::Button); // off until the player's settings are known
    EXPECT_EQ(ear->played, QStringList());
    audio.isEffectOn = true;
    audio.isMusicOn = false;
    audio.PlayEffect(&AudioClipSO::Button);
    for (const int level : { -1, 0, 1, 12, 13 })
        audio.PlayMergeSound(level);
    // Only levels 1 to 12 have a merge sound; the others are passed over in silence.
    EXPECT_EQ(ear->played, QStringList({ "Button", "Merge_1", "Merge_12" }));
}

TEST_F(AudioManagerTest, MusicThatIsOffPlaysOnInSilence)
{
    audio.isMusicOn = false;
    audio.PlayBGM();
    EXPECT_EQ(ear->looping, "homeBgm");
    EXPECT_EQ(ear->music, 0);
    audio.isMusicOn = true;
    audio.ChangeActivePlayBGM();
    run(.5);
    // Switching on fades the music in over about a second, so half of it is reached here.
    // Switching off works at once.
    EXPECT_NEAR(ear->music, full / 2, .05);
    run(.6);
    EXPECT_FLOAT_EQ(ear->music, full);
    audio.isMusicOn = false;
    audio.ChangeActivePlayBGM();
    EXPECT_EQ(ear->music, 0);
    EXPECT_EQ(ear->looping, "homeBgm");
}

TEST_F(AudioManagerTest, MusicIsSilentDuringAnAdvert)
{
    audio.PlayBGM();
    audio.PauseBGM();
    // Another piece may start during the pause; it loops, but stays silent until UnPauseBGM().
    audio.PlayInMergeBGM(true);
    EXPECT_EQ(ear->music, 0);
    EXPECT_EQ(ear->looping, "levelBgm");
    audio.UnPauseBGM();
    EXPECT_FLOAT_EQ(ear->music, audio.audioClipSO.levelBgms[0].volumn);
    audio.StopBGM();
    EXPECT_EQ(ear->looping, "");
    // A clip without a name is logged and starts nothing.
    audio.PlayBGM({});
    EXPECT_EQ(logged.size(), 1);
    EXPECT_EQ(ear->looping, "");
}
