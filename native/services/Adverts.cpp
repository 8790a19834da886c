#include "engine/run/Loop.h"
#include "native/NativeFamily.h"
#include "native/Outcome.h"

namespace {
// Adverts over the whole screen, some of them for a reward, and the strip at its foot.
struct Adverts {
    LocalNative& phone;
    bool playing = false, available = IsAvailable(phone, "advert");

    explicit Adverts(LocalNative& phone) : phone(phone)
    {
        phone.settings.changed.listen(nullptr, [this] {
            if (!std::exchange(available, IsReady()))
                TellReady();
        });
        phone.started.listen(nullptr, [this] { TellReady(); });
    }

    bool IsReady() { return IsAvailable(phone, "advert"); }
    bool Has(const QString&) { return IsReady(); }
    void TellReady()
    {
        if (IsReady())
            phone.SendCallback("onAdLoaded", "2");
    }

    template <class Ended> void Play(const char* kind, const QString& tag, Ended ended)
    {
        if (std::exchange(playing, true)) {
            ended(Outcome::Fail);
            return;
        }
        const double seconds = phone.settings["advertSeconds"].toDouble();
        const PhoneDialog dialog { "Advert", "1f950", "Fresh rolls at sunrise!",
            "Barnaby's bakery, on the market square. Now with twice the cinnamon.", "Continue", "", seconds };
        if (IsReady())
            phone.SendCallback("onAdShow", kind + ('|' + tag));
        Decide(phone, "advert", dialog, [this, ended](Outcome outcome, const PhoneChoice&) {
            playing = false;
            ended(outcome);
            loop().after(1, &phone.host, [this] { TellReady(); }); // the next advert is ready
        });
    }

    void ShowFull(const QString& tag)
    {
        Play("1", tag, [this, tag](Outcome) { phone.SendCallback("onFullAdClosed", tag); });
    }

    void ShowForReward(int reward) { ShowTaggedForReward("Default", reward); }
    void ShowTaggedForReward(const QString& tag, int reward)
    {
        Play("2", tag, [this, tag, reward](Outcome outcome) {
            const QString about = QString("|%1|%2").arg(reward).arg(tag);
            if (outcome == Outcome::Succeed)
                phone.SendCallback("onReceiveReward", "0" + about);
            else if (outcome != Outcome::Cancel)
                phone.SendCallback("onReceiveReward", "1" + about);
            if (outcome == Outcome::Succeed || outcome == Outcome::Cancel)
                phone.SendCallback("onVideoAdClosed", tag);
        });
    }

    void ShowBanner(int place) { SetBanner(IsReady() ? place : 0); }
    void ShowTaggedBanner(const QString&, int place) { ShowBanner(place); }
    void ShowMovingBanner(const QString&, int place, int) { ShowBanner(place); }
    void CloseBanner() { SetBanner(0); }
    void SetBanner(int place)
    {
        phone.Report("banner", place);
        if (phone.screen)
            phone.screen->ShowBanner(place);
    }
};
}

static const NativeFamily<Adverts> advertsFamily {
    {
        { "isAdSystemAvailable", &Adverts::IsReady },
        { "hasFull", &Adverts::Has },
        { "hasRewardAd", &Adverts::IsReady },
        { "hasRewardAd", &Adverts::Has },
        { "showFullAd", &Adverts::ShowFull },
        { "showRewardAd", &Adverts::ShowForReward },
        { "showRewardAd", &Adverts::ShowTaggedForReward },
        { "showRewardedInterstitial", &Adverts::ShowForReward },
        { "showRewardedInterstitial", &Adverts::ShowTaggedForReward },
        { "hasBanner", &Adverts::Has },
        { "showBanner", &Adverts::ShowBanner },
        { "showBanner", &Adverts::ShowTaggedBanner },
        { "showBanner", &Adverts::ShowMovingBanner },
        { "closeBanner", &Adverts::CloseBanner },
    },
    {
        { "advert", "ask", "How an advert ends: ask, succeed, fail, cancel (closed early) or none (there is none)." },
        { "advertSeconds", 5, "How long one lasts." },
    },
};
